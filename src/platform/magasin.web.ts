import { clear, createStore, del, get, keys, set } from 'idb-keyval';
import type { Magasin } from './magasin';
import { enOrdre } from './ordre';

const base = createStore('magasin', 'textes');

export const magasin: Magasin = enOrdre({
  getItem: async (cle: string) => (await get<string>(cle, base)) ?? null,
  setItem: (cle: string, texte: string) => set(cle, texte, base),
  removeItem: (cle: string) => del(cle, base),
  clear: () => clear(base),
  getAllKeys: () => keys<string>(base),
});
