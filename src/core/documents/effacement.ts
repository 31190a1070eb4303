/**
 * Erases what the app keeps of documents: the files, their record, and what sharing and printing left
 * in the cache. Call these at their turn (`classeur.ts`).
 */
import { siPanne } from '../signaler';
import { ecrire } from '../storage/stockage';
import { adresse, fichiers } from '../../platform/fichiers';
import { supprimerFichiers, supprimerVerifie } from './fichiersPieces';
import { clePieces } from './magasinPieces';
import { DOSSIER_PIECES } from './piece';

/** In the cache, with the last files that were shared. */
export const DOSSIER_PARTAGE = 'partage';

/** Never rejects; gives false when something may remain. */
export function nettoyerPartage(): Promise<boolean> {
  return supprimerVerifie(fichiers, [adresse('cache', DOSSIER_PARTAGE)]);
}

/**
 * Rejects with "effacement_non_verifie" unless the project's documents are known to be gone. Their record goes
 * first: the files that are left then belong to no document, and go at the next start.
 */
export async function effacerPiecesProjet(projetId: string): Promise<void> {
  verifier(await ecrire(clePieces(projetId), null));
  const effaces = [await nettoyerPartage(), await supprimerFichiers([projetId])];
  verifier(effaces.every(Boolean));
}

/** The same for the files of every project, and for all that lies in the cache. */
export async function effacerToutesLesPieces(): Promise<void> {
  const cache = await fichiers.listerCache().catch(siPanne(null));
  const temporaires = (cache ?? []).map(({ uri }) => uri);
  const pieces = adresse('documents', DOSSIER_PIECES);
  const effaces = await supprimerVerifie(fichiers, [pieces, ...temporaires]);
  verifier(effaces && cache !== null);
}

function verifier(efface: boolean): void {
  if (!efface) throw new Error('effacement_non_verifie');
}
