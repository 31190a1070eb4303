import { ENTREPRENEUSE } from '../../scripts/entrepreneuse';
import type { Valeur } from '../../src/data/schema';
import { SOCLE_EMBARQUE } from '../../src/data/socle';
import type { Reponses } from '../../src/engine/formulas/reponses';
import { MODELES } from '../../src/engine/interview/modeles';
import type { Niveau } from '../../src/engine/interview/niveaux';
import { entretienComplet } from '../../testing/entretienEssai';
import { garder } from './appli';
import type { Telephone } from './parcours';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/** Her whole interview at a level, with the trade's own figures where it proposes any. */
function reponses(
  metier: string,
  niveau: Niveau,
  dites: Readonly<Record<string, Valeur>>,
): Reponses {
  const modele = MODELES.find(({ id }) => id === metier)!;
  const proposees = modele.entretien
    .filter(({ valeur_defaut }) => valeur_defaut !== null)
    .map(({ variable, valeur_defaut }) => [variable, valeur_defaut] as const);
  const etapes = entretienComplet(modele, SOCLE_EMBARQUE, PARAMS, niveau, {
    choix: 'premier',
    raconteTout: true,
    passeCeQuiPeutLEtre: false,
    dites: { ...Object.fromEntries(proposees), ...ENTREPRENEUSE, ...dites },
  });
  return [...etapes].at(-1)!.reponses;
}

/** Opens a new project in which all is told. Needs `ouvrirAppli`. */
export async function raconterTout(
  telephone: Telephone,
  metier: string,
  niveau: Niveau,
  dites: Readonly<Record<string, Valeur>> = {},
): Promise<void> {
  const raconte = { metier, niveau, reponses: JSON.stringify(reponses(metier, niveau, dites)) };
  await telephone.page.evaluate(({ metier, niveau, reponses }) => {
    appli.dossier.commencer(metier);
    appli.dossier.monterNiveau(niveau);
    appli.dossier.repondrePlusieurs(JSON.parse(reponses));
    appli.dossier.niveauAtteint();
  }, raconte);
  await garder(telephone);
}
