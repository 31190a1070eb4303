import { lireVocal } from '../../core/projects/fichiersVocaux';
import { transcrire } from '../../core/server/serveur';
import type { Dictee } from '../answers/saisies';

/** Has a recording written. Gives null when the answer holds no text at all; any failure rejects. */
export async function ecrireVocal(uri: string, { apiUrl, langue }: Dictee): Promise<string | null> {
  const audio = await lireVocal(uri);
  if (audio === null) throw new Error('Vocal illisible');
  const { texte_fr, texte_original } = await transcrire(apiUrl, audio, 'audio/mp4', langue);
  return texte_fr || (texte_original ?? texte_fr ?? null);
}
