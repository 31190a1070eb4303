import { clear, createStore, del, get, keys, promisifyRequest } from 'idb-keyval';
import type { Magasin } from './magasin';

const base = createStore('magasin', 'textes');

/**
 * IndexedDB keeps the operations in order by itself, unlike the phone's store. Were they to wait for one
 * another here, what she has just told would not be written yet when the page closes.
 */
export const magasin: Magasin = {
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
};
