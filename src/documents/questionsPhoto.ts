/** The questions that are answered with a photo, and where a document answers one. */
import type { CiblePiece } from '../core/documents/piece';
import type { Modele } from '../data/schema';
import { questionsProgramme, type Programme } from '../engine/interview/questionsProgramme';
import type { CodeNature } from '../engine/papers/reglesPieces';
import { natureDeQuestion } from './natureDeQuestion';
import type { Place } from './references';

/** A question that takes a photo, or the photo field of a list question. */
export interface QuestionPhoto {
  readonly id: string;
  readonly sousQuestionId?: string;
  /** Empty when it has none. */
  readonly variable: string;
  readonly nature: CodeNature;
}

export function questionsPhoto(
  modele: Pick<Modele, 'entretien'> | null,
  programme: Programme | null,
): readonly QuestionPhoto[] {
  const questions = programme ? questionsProgramme(programme).map(({ question }) => question) : [];
  const simples = (candidates: Modele['entretien']) =>
    candidates
      .filter(({ type }) => type === 'photo')
      .map(({ id, variable = '' }) => ({ id, variable, nature: natureDeQuestion(id).nature }));
  return [
    ...simples(modele?.entretien ?? []),
    ...questions.flatMap((question) =>
      question.type === 'liste'
        ? (question.element ?? [])
            .filter(({ type, variable }) => type === 'photo' && variable)
            .map(({ id: sousQuestionId, variable }) => ({
              id: question.id,
              sousQuestionId,
              variable,
              nature: natureDeQuestion(question.id, sousQuestionId).nature,
            }))
        : simples([question]),
    ),
  ];
}

/** What a required document answers when a question asks for it too: she shows it once. */
export function cibleExigee(
  exigee: string,
  questions: readonly QuestionPhoto[],
): CiblePiece | null {
  const question = questions.find(
    ({ id, sousQuestionId }) => !sousQuestionId && natureDeQuestion(id).pieceExigeeId === exigee,
  );
  if (!question) return null;
  const { id: questionId, variable } = question;
  return { questionId, sousQuestionId: null, element: null, variables: variable ? [variable] : [] };
}

/** Where a question asks for this document, or null when none does. */
export function placeDe(
  cibles: readonly CiblePiece[],
  questions: readonly QuestionPhoto[],
): Place | null {
  for (const { questionId, sousQuestionId, element } of cibles) {
    const question = questions.find(
      (autre) => autre.id === questionId && (autre.sousQuestionId ?? null) === sousQuestionId,
    );
    if (question) return { question: question.id, element, variable: question.variable };
  }
  return null;
}
