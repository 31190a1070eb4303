/** Supporting documents, for the tests and the printed samples. */
import { NATURES_PIECE, type CodeNature } from '../src/engine/papers/reglesPieces';
import {
  nomFichierPiece,
  nomVignette,
  nouvellePiece,
  type Piece,
} from '../src/core/documents/piece';

/** A photo taken with the app, one minute after the piece of the rank before. */
export function pieceEssai(rang: number, nature: CodeNature, champs: Partial<Piece> = {}): Piece {
  const instant = new Date(Date.UTC(2026, 2, 5, 9, rang)).toISOString();
  const id = `piece-${rang}`;
  const pieceExigeeId = NATURES_PIECE[nature].exigee;
  return nouvellePiece({ projetId: 'projet-1', nature, cible: null, pieceExigeeId }, id, {
    fichier: nomFichierPiece(id, 'image/jpeg'),
    vignette: nomVignette(id),
    sha256: `${rang}f3c`.repeat(64).slice(0, 64),
    octets: 180_000 + rang * 1024,
    largeur: 1200,
    hauteur: 1600,
    origine: 'appareil_photo',
    priseLe: instant,
    ajouteeLe: instant,
    ...champs,
  });
}
