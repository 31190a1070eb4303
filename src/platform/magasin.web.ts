import { clear, createStore, del, get, keys, promisifyRequest } from 'idb-keyval';
import type { Magasin } from './magasin';
import { enOrdre } from './ordre';

const base = createStore('magasin', 'textes');

export const magasin: Magasin = enOrdre({
  getItem: async (cle: string) => (await get<string>(cle, base)) ?? null,
  setItem: (cle: string, texte: string) =>
    base('readwrite', (store) => {
      store.put(texte, cle);
      // Or what is written as the page closes would be dropped with it.
      store.transaction.commit();
      return promisifyRequest(store.transaction);
    }),
  removeItem: (cle: string) => del(cle, base),
  clear: () => clear(base),
  getAllKeys: () => keys<string>(base),
});
