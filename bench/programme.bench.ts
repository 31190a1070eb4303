/*
 * Times what the base's interview costs when an answer changes: its state, the progress of the
 * levels, then everything together. All measures start from the same kind of answers and change
 * the amount through `repondre`. The last one also counts the trade's own interview, and must fit
 * in one frame.
 */
import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { etatEntretien } from '../src/engine/interview/entretien';
import { parcoursNiveau } from '../src/engine/interview/parcours';
import { alertesProgramme, etatProgramme } from '../src/engine/interview/programme';
import type { Reponses } from '../src/engine/formulas/reponses';
import { suiviNiveaux } from '../src/engine/interview/suivi';
import { mesure, UNE_IMAGE_MS } from './mesure';
import { GRANDE, PARAMS, toutRaconte } from './projet';

/** Some 90 answers. */
const raconter = () => toutRaconte(3, GRANDE);

/**
 * Round 1 asks for 60,001 and round 1000 for 60,000 again, each in a new record.
 */
const repondre = (reponses: Reponses, montant: number): Reponses => ({
  ...reponses,
  q_montant_sollicite: 60_000 + (montant % 1000),
});

/**
 * Worked out once, on load, so its cost is in none of the measures.
 */
const programme = parcoursNiveau(SOCLE_EMBARQUE, 3);

export const MESURES = [
  mesure({
    nom: 'the base’s interview state of level 3',
    preparer: raconter,
    faire: (reponses, tour) =>
      etatProgramme(boulangerie, programme, repondre(reponses, tour), PARAMS),
  }),
  mesure({
    nom: 'the progress of all levels',
    preparer: raconter,
    faire: (reponses, tour) =>
      suiviNiveaux(boulangerie, SOCLE_EMBARQUE, repondre(reponses, tour), PARAMS, 3),
  }),
  mesure({
    nom: 'all that follows one answer at level 3',
    preparer: raconter,
    faire: (reponses, tour) => {
      const nouvelles = repondre(reponses, tour);
      // The result is dropped: this call is here for the time it takes.
      etatEntretien(boulangerie, nouvelles, PARAMS, 3);
      const { env } = etatProgramme(boulangerie, programme, nouvelles, PARAMS);
      alertesProgramme(boulangerie, programme, env, 'fr', 'q_montant_sollicite', {
        reponses: nouvelles,
      });
      return suiviNiveaux(boulangerie, SOCLE_EMBARQUE, nouvelles, PARAMS, 3);
    },
    butMs: UNE_IMAGE_MS,
  }),
];
