/** The coherence rules of a trade that fire on its figures, with what they say to the user. */
import type { Langue, Modele, RegleCoherence } from '../../data/schema';
import { estPosee, estRepondue } from './entretien';
import { texte } from '../formulas/format';
import { verite } from '../formulas/formule';
import { remplir } from '../formulas/remplir';
import type { Environnement, Reponses } from '../formulas/reponses';
import { versSesReponses } from './questionsARevoir';

export interface AlerteCoherence {
  readonly regle: RegleCoherence;
  readonly message: string;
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
  { reponses }: { readonly reponses?: Reponses } = {},
): readonly AlerteCoherence[] {
  return modele.regles_coherence
    .filter(({ questions_concernees }) => !idQuestion || questions_concernees.includes(idQuestion))
    .filter((regle) => !reponses || !attend(regle, modele, env, reponses))
    .filter(({ alerte_si }) => verite(alerte_si, env) === true)
    .map((regle) => ({
      regle: reponses ? versSesReponses(regle, { modele, env, reponses }) : regle,
      message: remplir(texte(regle.message, langue), { modele, env, langue }),
    }));
}

function attend(
  { questions_concernees }: RegleCoherence,
  modele: Modele,
  env: Environnement,
  reponses: Reponses,
): boolean {
  return modele.entretien.some(
    (question) =>
      questions_concernees.includes(question.id) &&
      !estRepondue(reponses, question) &&
      estPosee(question, env, reponses),
  );
}
