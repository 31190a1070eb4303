import type { CoffreSecret } from './coffreSecret';

/** A browser has no safe place: a secret lasts as long as the page. */
const secrets = new Map<string, string>();

export const coffreSecret: CoffreSecret = {
  getItem: async (cle) => secrets.get(cle) ?? null,
  setItem: async (cle, texte) => void secrets.set(cle, texte),
  removeItem: async (cle) => void secrets.delete(cle),
};
