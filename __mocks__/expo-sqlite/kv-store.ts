/** The key-value store of a phone, in memory. */
const textes = new Map<string, string>();

export default {
  getItem: async (cle: string) => textes.get(cle) ?? null,
  setItem: async (cle: string, texte: string) => void textes.set(cle, texte),
  removeItem: async (cle: string) => void textes.delete(cle),
  clear: async () => textes.clear(),
  getAllKeys: async () => [...textes.keys()],
};
