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

const A_CREER = 'a_creer';
const EXISTE_RACONTE = cleExtraction('entreprise_existe');

/** What one who has not begun yet answers. */
const AVANT_LE_DEBUT: Reponses = {
  q_stade: A_CREER,
  q_entreprise_existe: false,
  [EXISTE_RACONTE]: false,
  q_experience: 'jamais',
  q_experience_annees: 0,
  [cleExtraction('experience_annees')]: 0,
};

/**
 * All that one answer tells, in place of what she had begun there. Once her business runs, what she said
 * before it did is asked anew.
 */
export function avecReponse(avant: Reponses, questionId: string, dites: Reponses): Reponses {
  const commence = [cleListeCommencee(questionId), cleFaitsEnAttente(questionId)];
  const depassees = aDebute(avant, dites)
    ? Object.keys(AVANT_LE_DEBUT).filter((cle) => avant[cle] === AVANT_LE_DEBUT[cle])
    : [];
  return { ...sans(avant, [...commence, ...depassees]), ...dites };
}

/** A story says so once: beside a business that runs, she may create a second one. */
function aDebute(avant: Reponses, dites: Reponses): boolean {
  const { q_stade: stade = A_CREER, q_entreprise_existe: existe } = dites;
  const raconte = dites[EXISTE_RACONTE] === true && avant[EXISTE_RACONTE] !== true;
  return avant.q_stade === A_CREER && (stade !== A_CREER || existe === true || raconte);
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
