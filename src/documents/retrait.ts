/** How a document leaves its project: she has refused it, or erases it. */
import { nettoyerPartage } from '../core/documents/effacement';
import { supprimerFichiersPiece } from '../core/documents/fichiersPieces';
import {
  clePieces,
  pieceStockee,
  sansPiece,
  type PieceStockee,
} from '../core/documents/magasinPieces';
import type { Piece } from '../core/documents/piece';
import { lireEtat } from '../core/storage/stockage';
import type { MagasinOuvert } from './magasinOuvert';
import type { PiecesAttendues } from './piecesAttendues';

export type Retrait = ReturnType<typeof creerRetrait>;

export function creerRetrait(ouvert: MagasinOuvert, attendues: PiecesAttendues) {
  const { charge, idOuvert, modifier } = ouvert;

  async function retirer(pieceId: string, projetId = idOuvert()): Promise<boolean> {
    if (!projetId) return true;
    // From now on no start answers with it, also when it cannot be erased yet.
    await attendues.refuserSi(({ id }) => id === pieceId);
    const trouvee = await trouver(pieceId, projetId);
    if (trouvee.etat === 'illisible') return false;
    if (trouvee.etat === 'trouvee' && !(await effacer(trouvee.piece))) return false;
    await attendues.oublier(pieceId);
    return true;
  }

  /** Files first: a document whose photo may still be there stays on the list, to be tried again. */
  async function effacer(piece: Piece): Promise<boolean> {
    const { id: pieceId, projetId } = piece;
    if (!(await supprimerFichiersPiece(projetId, piece))) return false;
    void nettoyerPartage();
    if (await modifier((magasin) => sansPiece(magasin, pieceId), projetId)) {
      ouvert.oublierReferences(projetId, (id) => id === pieceId);
    } else {
      // Without its files it is gone, whatever its record says.
      await ouvert.relire(projetId);
    }
    return true;
  }

  async function trouver(pieceId: string, projetId: string): Promise<PieceStockee> {
    if (charge().projetId !== projetId) {
      return pieceStockee(await lireEtat(clePieces(projetId)), projetId, pieceId);
    }
    const piece = charge().magasin.pieces.find(({ id }) => id === pieceId);
    return piece ? { etat: 'trouvee', piece } : { etat: 'absente' };
  }

  return { retirer };
}
