/** Her answers as she reads them again, each with the question that it answers. */
import { estRepondue } from '../../engine/interview/entretien';
import { creditsListes, MENSUALITES } from '../../engine/interview/environnementProgramme';
import { cleExtraction, estVide } from '../../engine/interview/questionsProgramme';
import type { Reponses } from '../../engine/formulas/reponses';
import { reponsesDuFil } from '../conversation/parties';
import { reponseRelue, type Contexte } from './affichage';
import type { Avancee, QuestionPosee } from './avancee';

export interface ReponseLue {
  readonly posee: QuestionPosee;
  readonly reponse: string;
}

/**
 * Her answers to the questions before this place, or to all for -1. After each story come the facts that it
 * told, under the short questions that would ask for them.
 */
export function reponsesLues(contexte: Contexte, avant = -1): readonly ReponseLue[] {
  const { ou, dossier } = contexte;
  const { reponses } = dossier;
  const repondue = ({ question }: QuestionPosee) => estRepondue(reponses, question);
  const { recentes } = reponsesDuFil(ou.posees, avant, repondue, ou.posees.length);
  const listes = creditsListes(reponses);
  return recentes
    .flatMap((posee) => [posee, ...faitsRacontes(posee, ou, reponses)])
    .flatMap((posee) => {
      // Corrected, the total would count in the place of the loans that she has listed.
      if (listes && posee.question.variable === MENSUALITES) return [];
      const reponse = reponseRelue(contexte, posee);
      return reponse === null ? [] : [{ posee, reponse }];
    });
}

function faitsRacontes(
  { question: { rattrapage = {} }, module }: QuestionPosee,
  { posees }: Avancee,
  reponses: Reponses,
): readonly QuestionPosee[] {
  return Object.entries(rattrapage).flatMap(([variable, id]) => {
    // One that is asked all the same speaks for itself.
    const racontee =
      !estVide(reponses[cleExtraction(variable)]) &&
      !posees.some(({ question }) => question.id === id);
    const question = racontee && module?.questions.find((autre) => autre.id === id);
    return question ? [{ question, module }] : [];
  });
}
