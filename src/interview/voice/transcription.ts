import type { Langue } from '../../data/schema';
import { lireVocal } from '../../core/projects/fichiersVocaux';
import { transcrire } from '../../core/server/serveur';

/** Where a spoken answer is written out, and in which language it is sent. */
export interface Dictee {
  readonly langue: Langue;
  readonly apiUrl: string;
}

/** Has a recording written. Gives null when the answer holds no text at all; any failure rejects. */
export async function ecrireVocal(uri: string, { apiUrl, langue }: Dictee): Promise<string | null> {
  const audio = await lireVocal(uri);
  if (audio === null) throw new Error('Vocal illisible');
  const { texte_fr, texte_original } = await transcrire(apiUrl, audio, 'audio/mp4', langue);
  return texte_fr || (texte_original ?? texte_fr ?? null);
}
