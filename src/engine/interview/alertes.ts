/** The coherence rules of a trade that fire on its figures, with what they say to the user. */
import type { Langue, Modele, RegleCoherence } from '../../data/schema';
import { estPosee, estRepondue } from './entretien';
import { estEnActivite } from '../formulas/calculer';
import { texte } from '../formulas/format';
import { variablesDe, verite } from '../formulas/formule';
import { nombreConnu } from '../formulas/nombreConnu';
import { remplir } from '../formulas/remplir';
import type { Environnement, Reponses } from '../formulas/reponses';
import { versSesReponses } from './questionsARevoir';

export interface AlerteCoherence {
  readonly regle: RegleCoherence;
  readonly message: string;
}

export interface OptionsAlertes {
  readonly reponses?: Reponses;
  /** The figures of real accounts that stand in `env`, by variable. */
  readonly reels?: Environnement;
}

/**
 * With a question's id, only the rules about that question. With the answers, only those that wait
 * for none: a rule waits while a question it is about applies, at whatever level, and has no answer.
 */
export function alertes(
  modele: Modele,
  env: Environnement,
  langue: Langue,
  idQuestion?: string | null,
  { reponses, reels }: OptionsAlertes = {},
): readonly AlerteCoherence[] {
  return modele.regles_coherence
    .filter(({ alerte_si }) => verite(alerte_si, env) === true)
    .map((regle) => (reels ? sansReponsesRemplacees(regle, reels) : regle))
    .filter(({ questions_concernees }) => !idQuestion || questions_concernees.includes(idQuestion))
    .filter((regle) => !reponses || !attend(regle, modele, env, reponses))
    .map((regle) => ({
      regle: reponses ? versSesReponses(regle, { modele, env, reponses }) : regle,
      message: remplir(texte(regle.message, langue), { modele, env, langue }),
    }));
}

/** What her accounts alone say, none of her answers changes. */
function sansReponsesRemplacees(regle: RegleCoherence, reels: Environnement): RegleCoherence {
  const lues = [...variablesDe(regle.alerte_si)];
  return lues.every((variable) => Object.hasOwn(reels, variable))
    ? { ...regle, questions_concernees: [] }
    : regle;
}

function attend(
  { questions_concernees, alerte_si }: RegleCoherence,
  modele: Modele,
  env: Environnement,
  reponses: Reponses,
): boolean {
  // At work, the trade's own need says nothing of what she will ask for.
  const montantInconnu = estEnActivite(env) && nombreConnu(env, 'montant_sollicite_usd') === null;
  if (montantInconnu && variablesDe(alerte_si).has('montant_demande_usd')) return true;

  return modele.entretien.some(
    (question) =>
      questions_concernees.includes(question.id) &&
      !estRepondue(reponses, question) &&
      estPosee(question, env, reponses),
  );
}
