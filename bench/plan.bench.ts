/*
 * Times the making of a whole plan, with one measure for each level. All start from answers told
 * to the end of level 4, over which the large bakery and the longest loan are laid. Each call then
 * changes the amount asked for.
 */
import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { NIVEAUX } from '../src/engine/interview/niveaux';
import { genererPlan } from '../src/engine/plan/plan';
import { mesure } from './mesure';
import { GRANDE, PARAMS, toutRaconte } from './projet';

/** What opening the plan's screen may take. */
const OUVERTURE_MS = 100;

/** Five years: the longest schedule. */
const LONG_PRET = { q_duree: 60, q_taux: 0.24 };

export const MESURES = NIVEAUX.map((niveau) =>
  mesure({
    nom: `the plan of level ${niveau}`,
    preparer: () => toutRaconte(4, { ...GRANDE, ...LONG_PRET }),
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
