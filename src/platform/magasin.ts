import Storage from 'expo-sqlite/kv-store';
import { enOrdre } from './ordre';

/** The key-value store: text keys, text values, no size limit that matters. */
export const magasin = enOrdre({
  getItem: (cle: string): Promise<string | null> => Storage.getItem(cle),
  setItem: (cle: string, texte: string): Promise<void> => Storage.setItem(cle, texte),
  removeItem: (cle: string): Promise<void> => Storage.removeItem(cle),
  clear: (): Promise<void> => Storage.clear(),
  getAllKeys: (): Promise<readonly string[]> => Storage.getAllKeys(),
});

export type Magasin = typeof magasin;
