/** What a document backs: a question, a field of a list's row, and the variables they tell. */
import type { CiblePiece, Piece } from '../core/documents/piece';

type AvecCibles = Pick<Piece, 'cibles'>;

/** The same target again adds its variables to the one that is there. */
export function ajouterCible<P extends AvecCibles>(piece: P, cible: CiblePiece): P {
  const rang = piece.cibles.findIndex((autre) => estMemeCible(autre, cible));
  if (rang < 0) return { ...piece, cibles: [...piece.cibles, cible] };
  const cibles = piece.cibles.map((autre, i) =>
    i === rang
      ? { ...autre, variables: [...new Set([...autre.variables, ...cible.variables])] }
      : autre,
  );
  return { ...piece, cibles };
}

/** Takes these variables out of the target, and the target itself once it has none left. */
export function retirerCible<P extends AvecCibles>(piece: P, cible: CiblePiece): P {
  const cibles = piece.cibles.flatMap((autre) => {
    if (!estMemeCible(autre, cible)) return [autre];
    const variables = autre.variables.filter((variable) => !cible.variables.includes(variable));
    return cible.variables.length > 0 && variables.length > 0 ? [{ ...autre, variables }] : [];
  });
  return { ...piece, cibles };
}

/** A row of a list question was removed: those after it move up by one. */
export function sansElement<P extends AvecCibles>(
  piece: P,
  questionId: string,
  element: number,
): P {
  const cibles = piece.cibles.flatMap((cible) => {
    if (cible.questionId !== questionId || cible.element === null) return [cible];
    if (cible.element === element) return [];
    return cible.element > element ? [{ ...cible, element: cible.element - 1 }] : [cible];
  });
  return { ...piece, cibles };
}

function estMemeCible(a: CiblePiece, b: CiblePiece): boolean {
  return (
    a.questionId === b.questionId &&
    a.sousQuestionId === b.sousQuestionId &&
    a.element === b.element
  );
}
