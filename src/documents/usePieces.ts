/** How the documents' store reaches the screens. */
import { creerPartage } from '../core/partage';
import type { ValeurPieces } from './valeurPieces';

/** `Contexte` is for the provider, and for the tests of screens. */
export const {
  Contexte,
  usePartage: usePieces,
  useMagasin: useMagasinPieces,
  /** Reads them as they are when asked. */
  useLecture: usePiecesDuMoment,
} = creerPartage<ValeurPieces>('usePieces', 'FournisseurPieces');
