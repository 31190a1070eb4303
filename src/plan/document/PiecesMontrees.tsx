/*
 * Groups the documents under the steps they belong to, following the order of `LIBELLE_ETAPE`. For
 * each document it works out what it justifies from the plan's confirmed variables, and a press
 * passes the document's id back to the parent, which opens it.
 */
import { Fragment } from 'react';
import type { Piece } from '../../core/documents/piece';
import type { ProjetOuvert } from '../../core/navigation/AvecProjet';
import { NoteDoc } from '../../design/blocs/NoteDoc';
import { libellesDesVariables } from '../../documents/variablesDesPieces';
import { VignettePiece } from '../../documents/VignettePiece';
import { LIBELLE_ETAPE } from '../../engine/papers/reglesPieces';
import type { Plan } from '../../engine/plan/plan';
import { justifieVariables, variablesConfirmeesDuPlan } from '../../print/annexe';

/**
 * `dossier` is left out because what has been confirmed is read from the plan.
 */
export interface PiecesMontreesProps extends Omit<ProjetOuvert, 'dossier'> {
  readonly plan: Plan;
  readonly pieces: readonly Piece[];
  readonly onLire: (pieceId: string) => void;
}

/** Her documents, step by step, each with what it backs. */
export function PiecesMontrees({ modele, programme, plan, pieces, onLire }: PiecesMontreesProps) {
  // Both lookups are the same for the whole list, so they are made once, ahead of the loops.
  const libelles = libellesDesVariables(modele, programme);
  const confirmees = variablesConfirmeesDuPlan(plan.justifie);
  return Object.entries(LIBELLE_ETAPE).map(([etape, libelle]) => {
    // A step with no documents yields `false`, which React draws as nothing, so no heading stands
    // alone.
    const siennes = pieces.filter((piece) => piece.etape === etape);
    return (
      siennes.length > 0 && (
        <Fragment key={etape}>
          <NoteDoc>{libelle}</NoteDoc>
          {siennes.map((piece) => (
            <VignettePiece
              key={piece.id}
              piece={piece}
              justifie={justifieVariables(piece, confirmees, libelles)}
              onLire={() => onLire(piece.id)}
            />
          ))}
        </Fragment>
      )
    );
  });
}
