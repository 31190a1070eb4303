import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { entretienComplet } from '../src/engine/entretienEssai';
import { NIVEAUX } from '../src/engine/niveaux';
import { genererPlan } from '../src/engine/plan';
import type { Params, Reponses } from '../src/engine/reponses';
import { mesure } from './mesure';

/** What opening the plan's screen may take. */
const OUVERTURE_MS = 100;

const PARAMS: Params = { taux_usd_cdf: 2800, ville: 'Kinshasa', date_jour: '2026-10-15' };

/** Told to the end of level 4, with a loan of five years: the longest schedule. */
function toutRaconte(): Reponses {
  const maniere = { choix: 'premier', raconteTout: false, passeCeQuiPeutLEtre: false } as const;
  const etapes = [...entretienComplet(boulangerie, SOCLE_EMBARQUE, PARAMS, 4, maniere)];
  return { ...etapes.at(-1)?.reponses, q_pains_jour: 1500, q_duree: 60, q_taux: 0.24 };
}

export const MESURES = NIVEAUX.map((niveau) =>
  mesure({
    nom: `the plan of level ${niveau}`,
    preparer: toutRaconte,
    faire: (reponses, tour) =>
      genererPlan({
        modele: boulangerie,
        socle: SOCLE_EMBARQUE,
        reponses: { ...reponses, q_montant_sollicite: 60_000 + (tour % 1000) },
        params: PARAMS,
        niveau,
      }),
    butMs: OUVERTURE_MS,
  }),
);
