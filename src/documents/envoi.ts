/** Hands the plan or a lender's dossier over to another app, with the project's documents where it can. */
import { randomUUID } from 'expo-crypto';
import { DOSSIER_PARTAGE, nettoyerPartage } from '../core/documents/effacement';
import { uriFichier } from '../core/documents/fichiersPieces';
import type { PieceNumerotee } from '../core/documents/nommage';
import { adresse, fichiers } from '../platform/fichiers';
import { partager } from '../platform/partage';
import { piecesVisibles } from '../platform/piecesVisibles';

export interface Envoi {
  /** The printed file. It goes with the share, and is not left behind. */
  readonly pdf: string;
  /** The name under which it is received. */
  readonly nomPdf: string;
  readonly titre: string;
  readonly projetId: string;
  readonly pieces: readonly PieceNumerotee[];
}

/** Whether documents can go with the PDF. */
export function envoiGroupeDisponible(): boolean {
  return piecesVisibles !== null;
}

/** Gives false when the phone has no way to share. Rejects when a file cannot be handed over: none is then. */
export async function envoyer({ pdf, nomPdf, titre, projetId, pieces }: Envoi): Promise<boolean> {
  await nettoyerPartage();
  const dossier = `${DOSSIER_PARTAGE}/${randomUUID()}`;
  const sous = (nom: string) => adresse('cache', `${dossier}/${nom}`);

  const documents = piecesVisibles ? pieces : [];
  for (const { piece, nom } of documents) {
    await fichiers.copier(uriFichier(projetId, piece.fichier), sous(nom));
  }
  await fichiers.deplacer(pdf, sous(nomPdf));
  if (!piecesVisibles) return partager(sous(nomPdf), 'application/pdf', titre);
  await piecesVisibles.partager([nomPdf, ...documents.map(({ nom }) => nom)].map(sous), titre);
  return true;
}
