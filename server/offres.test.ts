import { SOCLE_EMBARQUE } from '../src/data/socle';
import { MODELES } from '../src/engine/interview/modeles';
import { niveauMinimumOffre } from '../src/engine/interview/niveaux';
import { besoinDe } from '../src/engine/offers/besoin';
import { orienter } from '../src/engine/offers/orientation';
import { genererDossierOffre } from '../src/engine/plan/dossierOffre';
import { entretienComplet } from '../testing/entretienEssai';
import { OFFRES } from './offres';

const PARAMS = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-03-05' };
/** An investor who enters the capital is offered shares. */
const TOUT_RACONTE = {
  choix: 'premier',
  raconteTout: true,
  passeCeQuiPeutLEtre: false,
  dites: { type_operation: 'fonds_propres' },
} as const;

test.each(OFFRES.map((offre) => [offre.id, offre] as const))(
  'who told all that "%s" asks has a dossier without holes',
  (_id, offre) => {
    const [modele] = MODELES;
    if (!modele) throw new Error('no trade');
    const niveau = niveauMinimumOffre(offre);
    const etapes = [
      ...entretienComplet(modele, SOCLE_EMBARQUE, PARAMS, niveau, TOUT_RACONTE, [offre]),
    ];
    const reponses = etapes.at(-1)?.reponses ?? {};
    const { sections } = genererDossierOffre(modele, SOCLE_EMBARQUE, offre, reponses, PARAMS);
    expect(sections.length).toBeGreaterThan(2);
    expect(sections.filter(({ texte }) => texte.includes('…'))).toEqual([]);
  },
);

/** Else "Compléter mon dossier" would open an interview that has nothing to ask, and comes back. */
test.each(MODELES.map((modele) => [modele.id, modele] as const))(
  '%s: once the interview is over, no offer that she wants waits for an answer',
  (_id, modele) => {
    const maniere = { ...TOUT_RACONTE, raconteTout: false };
    const etapes = [...entretienComplet(modele, SOCLE_EMBARQUE, PARAMS, 1, maniere, OFFRES)];
    const reponses = etapes.at(-1)?.reponses ?? {};
    const attendues = orienter(modele, SOCLE_EMBARQUE, OFFRES, reponses, PARAMS).map(
      ({ offre, questionsRestantes }) => [offre.id, questionsRestantes],
    );
    expect(attendues.filter(([, questions]) => questions !== 0)).toEqual([]);
    expect(besoinDe(modele, SOCLE_EMBARQUE, reponses, PARAMS, 'fr').raconte).toBe(true);
  },
);
