import { useState } from 'react';
import type { Piece } from '../../core/documents/piece';
import { FeuilleBas } from '../../design/kit/FeuilleBas';
import { LecturePiece } from './LecturePiece';

export interface FeuilleLectureProps {
  /** Null closes the sheet. */
  readonly piece: Piece | null;
  readonly onTermine: () => void;
  /** She closes the sheet itself, whatever it shows. */
  readonly onFermer?: () => void;
}

/** The reading of a photo, in view wherever it was asked for. */
export function FeuilleLecture({ piece, onTermine, onFermer = onTermine }: FeuilleLectureProps) {
  // It keeps its content while it slides away.
  const [montree, setMontree] = useState(piece);
  if (piece && piece !== montree) setMontree(piece);
  return (
    <FeuilleBas
      visible={piece !== null}
      onFermer={onFermer}
      libelleFermer="Fermer"
      accessibilityLabel="Lire ma photo"
    >
      {montree && <LecturePiece key={montree.id} piece={montree} onTermine={onTermine} />}
    </FeuilleBas>
  );
}
