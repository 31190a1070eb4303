/**
 * Erases what the app keeps of documents: the files, their record, and what sharing and printing left
 * in the cache. Call these at their turn (`classeur.ts`).
 */
import { signalerFaute, siPanne } from '../signaler';
import { ecrire } from '../storage/stockage';
import { adresse, fichiers } from '../../platform/fichiers';
import { magasin } from '../../platform/magasin';
import { supprimerFichiers, supprimerVerifie } from './fichiersPieces';
import { clePieces } from './magasinPieces';
import { DOSSIER_PIECES } from './piece';

/** In the cache, with the last files that were shared. */
export const DOSSIER_PARTAGE = 'partage';

/** Never rejects; gives false when something may remain. */
export async function nettoyerPartage(): Promise<boolean> {
  return (await supprimerVerifie(fichiers, [adresse('cache', DOSSIER_PARTAGE)])).ok;
}

/**
 * Rejects with "effacement_non_verifie" unless the project's documents are known to be gone. The files go
 * last, since they do not come back: what is refused leaves the documents as they were.
 */
export async function effacerPiecesProjet(projetId: string): Promise<void> {
  verifier(await nettoyerPartage());
  const cle = clePieces(projetId);
  const fiche = await magasin.getItem(cle).catch(siPanne(undefined));
  verifier(fiche !== undefined);
  const efface = (await ecrire(cle, null)) && (await supprimerFichiers([projetId]));
  if (!efface && fiche) await magasin.setItem(cle, fiche).catch(signalerFaute);
  verifier(efface);
}

/** The same for every project's documents, and for all that lies in the cache. */
export async function effacerToutesLesPieces(projetIds: readonly string[] = []): Promise<void> {
  const cache = await fichiers.listerCache().catch(siPanne(null));
  verifier(cache !== null);
  const temporaires = (cache ?? []).map(({ uri }) => uri);
  verifier((await supprimerVerifie(fichiers, temporaires)).ok);
  for (const id of projetIds) verifier(await ecrire(clePieces(id), null));
  verifier((await supprimerVerifie(fichiers, [adresse('documents', DOSSIER_PIECES)])).ok);
}

function verifier(efface: boolean): void {
  if (!efface) throw new Error('effacement_non_verifie');
}
