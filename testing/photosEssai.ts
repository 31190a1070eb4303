/** Photos without a camera, for the tests: `jest.mock('./rendu', () => …)` puts this renderer in place. */
import { randomUUID } from 'expo-crypto';
import { adresse, fichiers } from '../src/platform/fichiers';
import type { RenduJpeg } from '../src/documents/compression';

/** Short, but a JPEG: a table, an image of so many bytes, and where it was taken. */
export function jpegEssai(octets = 100): Uint8Array {
  const lieu = [...'Exif\0\0-4.32, 15.31'].map((lettre) => lettre.charCodeAt(0));
  return Uint8Array.from([
    ...[0xff, 0xd8],
    ...[0xff, 0xe1, 0, lieu.length + 2, ...lieu],
    ...[0xff, 0xdb, 0, 3, 1],
    ...[0xff, 0xda, 0, 3, 1, ...Array<number>(octets).fill(7)],
    ...[0xff, 0xd9],
  ]);
}

/** As large as the side and the quality make it. What is no JPEG cannot be drawn. */
export async function rendreJpeg(uri: string, cote: number, qualite: number): Promise<RenduJpeg> {
  const [debut] = await fichiers.lireOctets(uri);
  if (debut !== 0xff) throw new Error('no image');
  const rendu = adresse('cache', `ImageManipulator/${randomUUID()}.jpg`);
  const octets = jpegEssai(Math.round(cote * qualite));
  await fichiers.ecrireOctets(rendu, octets);
  return {
    resultat: { uri: rendu, largeur: cote, hauteur: cote / 2 },
    octets: octets.length * 1000,
  };
}

export async function oublierImagesOuvertes(): Promise<void> {}
