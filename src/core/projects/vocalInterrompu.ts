/**
 * A recording whose page was closed while she spoke. A browser writes it as it goes, and its name tells the
 * next start whose it is.
 */
import { adresse } from '../../platform/fichiers';
import { DOSSIER_VOCAUX, nomDeFichier } from './vocaux';

interface Destination {
  readonly projetId: string;
  readonly question: string;
}

/** Where to write one that begins now. */
export function adresseEnCours({ projetId, question }: Destination): string {
  const nom = `vocal-${Date.now()}.${projetId}.${question}.m4a`;
  return adresse('documents', `${DOSSIER_VOCAUX}/${nom}`);
}

/** Null for one that had ended. */
export function vocalInterrompu(uri: string): Destination | null {
  const [, projetId, question, extension] = nomDeFichier(uri).split('.');
  return projetId && question && extension ? { projetId, question } : null;
}
