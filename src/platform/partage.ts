import { isAvailableAsync, shareAsync } from 'expo-sharing';

/**
 * Hands a file to the phone's share sheet. Gives true once it is handed over, false on a phone that
 * has no way to share. The file keeps its name.
 */
export async function partager(uri: string, type: string, titre: string): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  const extension = uri.slice(uri.lastIndexOf('.'));
  await shareAsync(uri, { mimeType: type, UTI: extension, dialogTitle: titre });
  return true;
}
