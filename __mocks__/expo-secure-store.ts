/** The secure store of a phone, in memory. */
const secrets = new Map<string, string>();

export const AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY = 3;
export const getItemAsync = async (cle: string) => secrets.get(cle) ?? null;
export const setItemAsync = async (cle: string, texte: string) => void secrets.set(cle, texte);
export const deleteItemAsync = async (cle: string) => void secrets.delete(cle);
