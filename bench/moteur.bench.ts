/*
 * Times the engine on a bakery's interview, from a single formula to all that one answer sets off.
 * The measures share one set of answers, told once on load. Where the answers themselves are the
 * subject, each call goes through `repondre`, which copies them and changes `q_pains_jour`. Only
 * the last measure has a time to keep: one frame.
 */
import { boulangerie } from '../src/data/boulangerie';
import { SOCLE_EMBARQUE } from '../src/data/socle';
import { alertes } from '../src/engine/interview/alertes';
import { calculer } from '../src/engine/formulas/calculer';
import { etatEntretien } from '../src/engine/interview/entretien';
import { evaluer } from '../src/engine/formulas/formule';
import type { Reponses } from '../src/engine/formulas/reponses';
import { suiviNiveaux } from '../src/engine/interview/suivi';
import { mesure, UNE_IMAGE_MS } from './mesure';
import { GRANDE, PARAMS, toutRaconte } from './projet';

const REPONSES = toutRaconte(3, GRANDE);

/** A new record, as the store makes one: nothing remembered of the last one helps. */
const repondre = (reponses: Reponses, pains: number): Reponses => ({
  ...reponses,
  q_pains_jour: 1000 + (pains % 1000),
});

export const MESURES = [
  mesure({
    nom: 'a formula of the bakery',
    // The environment is worked out here, before the clock starts, so that only the formulas are
    // timed.
    preparer: () => calculer(boulangerie, REPONSES, PARAMS).env,
    // One call evaluates every calculated variable; `compte` brings the time back to one formula.
    faire: (env) => boulangerie.variables_calculees.map(({ formule }) => evaluer(formule, env)),
    compte: boulangerie.variables_calculees.length,
  }),
  mesure({
    nom: 'calculer',
    preparer: () => REPONSES,
    faire: (reponses, tour) => calculer(boulangerie, repondre(reponses, tour), PARAMS),
  }),
  mesure({
    nom: 'the interview state of level 3',
    preparer: () => REPONSES,
    faire: (reponses, tour) => etatEntretien(boulangerie, repondre(reponses, tour), PARAMS, 3),
  }),
  mesure({
    nom: 'all the alerts',
    preparer: () => calculer(boulangerie, REPONSES, PARAMS).env,
    faire: (env) => alertes(boulangerie, env, 'fr', null, { reponses: REPONSES }),
  }),
  mesure({
    nom: 'what follows one answer, every level included',
    preparer: () => REPONSES,
    faire: (reponses, tour) => {
      const nouvelles = repondre(reponses, tour);
      // The alerts below read the environment of this same calculation, so both speak of the same
      // new answer.
      const { calcul } = etatEntretien(boulangerie, nouvelles, PARAMS, 3);
      alertes(boulangerie, calcul.env, 'fr', 'q_pains_jour', { reponses: nouvelles });
      return suiviNiveaux(boulangerie, SOCLE_EMBARQUE, nouvelles, PARAMS, 3);
    },
    butMs: UNE_IMAGE_MS,
  }),
];
