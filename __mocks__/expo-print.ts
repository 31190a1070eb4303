import { File, Paths } from 'expo-file-system';
import { randomUUID } from 'expo-crypto';

/** A file in the cache folder, as on a phone, that holds the HTML after a PDF's first line. */
export async function printToFileAsync({ html }: { html: string }): Promise<{ uri: string }> {
  const fichier = new File(Paths.cache, `${randomUUID()}.pdf`);
  fichier.write(`%PDF-1.4\n${html}`);
  return { uri: fichier.uri };
}
