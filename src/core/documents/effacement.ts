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
export async function nettoyerPartage(): Promise<boolean> {
  return (await supprimerVerifie(fichiers, [adresse('cache', DOSSIER_PARTAGE)])).ok;
}

/** Rejects with "effacement_non_verifie" unless the project's documents are known to be gone. */
export async function effacerPiecesProjet(projetId: string): Promise<void> {
  verifier([
    await supprimerFichiers([projetId]),
    await oublierPieces(projetId),
    await nettoyerPartage(),
  ]);
}

/** The same for every project's documents, and for all that lies in the cache. */
export async function effacerToutesLesPieces(projetIds: readonly string[] = []): Promise<void> {
  const cache = await fichiers.listerCache().catch(siPanne(null));
  const dossiers = [adresse('documents', DOSSIER_PIECES), ...(cache ?? []).map(({ uri }) => uri)];
  const effaces = [cache !== null, (await supprimerVerifie(fichiers, dossiers)).ok];
  for (const id of projetIds) effaces.push(await oublierPieces(id));
  verifier(effaces);
}

function oublierPieces(projetId: string): Promise<boolean> {
  return ecrire(clePieces(projetId), null);
}

function verifier(effaces: readonly boolean[]): void {
  if (effaces.includes(false)) throw new Error('effacement_non_verifie');
}
