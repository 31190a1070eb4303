/** What she has begun: the project keeps it among her answers until it is whole. */
import type { QuestionSocle } from '../../data/schema-socle';
import type { Reponses } from '../../engine/formulas/reponses';
import {
  cleExtraction,
  cleFaitsEnAttente,
  cleListeCommencee,
} from '../../engine/interview/questionsProgramme';
import type { ElementListe } from '../answers/valeurReponse';
import { estComplete } from '../inputs/elementListe';

/** All that one answer tells, in place of what she had begun there. */
export function avecReponse(avant: Reponses, questionId: string, dites: Reponses): Reponses {
  const commence = [cleListeCommencee(questionId), cleFaitsEnAttente(questionId)];
  return { ...sans(avant, commence), ...dites };
}

/**
 * An answered list follows each of her changes. One that the interview waits for is only begun, or the
 * next question would take its place; so is one that lacks something since.
 */
export function avecListe(
  avant: Reponses,
  question: QuestionSocle,
  elements: readonly ElementListe[],
  attendue: boolean,
): Reponses {
  const { id, variable = '' } = question;
  if (!attendue && estComplete(question, elements)) {
    return avecReponse(avant, id, { [id]: elements });
  }
  // Neither her answer nor what a story told of it stands any more: it is asked again.
  const reste = sans(avant, [id, cleExtraction(variable)]);
  return { ...reste, [cleListeCommencee(id)]: elements };
}

function sans(reponses: Reponses, cles: readonly string[]): Reponses {
  return Object.fromEntries(Object.entries(reponses).filter(([cle]) => !cles.includes(cle)));
}
