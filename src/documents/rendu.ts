import { Image } from 'expo-image';
import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { fichiers } from '../platform/fichiers';
import type { RenduJpeg } from './compression';

/** Draws an image again as a JPEG, upright, its longest side at most `cote` pixels. */
export async function rendreJpeg(uri: string, cote: number, qualite: number): Promise<RenduJpeg> {
  // The manipulator alone would open the photo whole: 200 MB for 50 megapixels.
  const ouverte = await Image.loadAsync(
    { uri: await fichiers.uriAffichable(uri) },
    { maxWidth: cote, maxHeight: cote },
  );
  const dessin = ImageManipulator.manipulate(ouverte);
  try {
    const { width, height } = ouverte;
    // A browser ignores the limits.
    if (Math.max(width, height) > cote) {
      dessin.resize(width >= height ? { width: cote } : { height: cote });
    }
    const image = await dessin.renderAsync();
    const rendu = await image
      .saveAsync({ format: SaveFormat.JPEG, compress: qualite })
      .finally(() => image.release());
    return {
      resultat: { uri: rendu.uri, largeur: rendu.width, hauteur: rendu.height },
      octets: await fichiers.taille(rendu.uri),
    };
  } finally {
    dessin.release();
    ouverte.release();
  }
}

/** Opening an image may leave a copy of it on the phone's disk. */
export async function oublierImagesOuvertes(): Promise<void> {
  await Image.clearDiskCache();
}
