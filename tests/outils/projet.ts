/*
 * Fills a project without touching the interview's screens. `reponses` works out the answers in
 * the test's own process; `raconterTout` sends them to the page, plays them into `appli.dossier`,
 * then waits for `garder`.
 */
import { entretienEntrepreneuse } from '../../scripts/entrepreneuse';
import type { Valeur } from '../../src/data/schema';
import type { Reponses } from '../../src/engine/formulas/reponses';
import { MODELES } from '../../src/engine/interview/modeles';
import type { Niveau } from '../../src/engine/interview/niveaux';
import { garder } from './appli';
import type { Telephone } from './parcours';

type Dites = Readonly<Record<string, Valeur>>;

/**
 * Fixed rate, town and day, so that these do not vary from one run to the next.
 */
const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };

/** All that she answers for a plan of this level. */
export function reponses(metier: string, niveau: Niveau, dites?: Dites): Reponses {
  // An unknown trade finds no model, and the next line would then fail.
  const modele = MODELES.find(({ id }) => id === metier)!;
  return entretienEntrepreneuse(modele, PARAMS, niveau, dites).at(-1)!.reponses;
}

/** Opens a new project in which all is told. Needs `ouvrirAppli`. */
export async function raconterTout(
  telephone: Telephone,
  metier: string,
  niveau: Niveau,
  dites?: Dites,
): Promise<void> {
  // The answers cross into the page as text and are parsed there.
  const raconte = { metier, niveau, reponses: JSON.stringify(reponses(metier, niveau, dites)) };
  await telephone.page.evaluate(({ metier, niveau, reponses }) => {
    appli.dossier.commencer(metier);
    appli.dossier.monterNiveau(niveau);
    appli.dossier.repondrePlusieurs(JSON.parse(reponses));
    appli.dossier.niveauAtteint();
  }, raconte);
  await garder(telephone);
}
