import * as SecureStore from 'expo-secure-store';
import { enOrdre } from './ordre';

const options: SecureStore.SecureStoreOptions = {
  keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
};

/** The secure store, for small secrets. A key holds letters, digits, ".", "-" and "_" only. */
export const coffreSecret = enOrdre({
  getItem: (cle: string): Promise<string | null> => SecureStore.getItemAsync(cle, options),
  setItem: (cle: string, texte: string): Promise<void> =>
    SecureStore.setItemAsync(cle, texte, options),
  removeItem: (cle: string): Promise<void> => SecureStore.deleteItemAsync(cle, options),
});

export type CoffreSecret = typeof coffreSecret;
