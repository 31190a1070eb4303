import { useState } from 'react';
import type { CiblePiece, Piece } from '../../core/documents/piece';
import type { Cadre } from '../../design/kit/cadre';
import type { NatureDemandee } from '../../documents/natureDeQuestion';
import { usePieces } from '../../documents/usePieces';
import { refPiece } from '../../engine/papers/reglesPieces';
import { PhotoReponse } from './PhotoReponse';
import type { Saisie } from '../answers/saisies';

export interface SaisiePhotoProps extends Saisie, NatureDemandee {
  readonly cible: CiblePiece;
  /** Left out in a sheet, where the widget lays itself out. */
  readonly cadre?: Cadre;
}

/** Answers with a photo. A new one takes the place of the one before, which is then erased. */
export function SaisiePhoto({ onValider, ...photo }: SaisiePhotoProps) {
  const retirer = usePieces((p) => p.retirer);
  const [echec, setEchec] = useState(false);

  async function remplacer(prise: Piece, ancienne: Piece | null): Promise<boolean> {
    const effacee = !ancienne || ancienne.id === prise.id || (await retirer(ancienne.id));
    setEchec(!effacee);
    if (effacee) onValider(refPiece(prise.id));
    return effacee;
  }

  return (
    <PhotoReponse
      {...photo}
      onGarder={(piece) => onValider(refPiece(piece.id))}
      onPrise={remplacer}
      message={
        echec ? "L'ancienne photo n'a pas pu être effacée. Rien n'a changé : réessaie." : undefined
      }
    />
  );
}
