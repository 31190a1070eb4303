/*
 * Ties each picture key to its bundled image and finds the key that belongs to a trade's id. The
 * lookup gives a key, not an image, so a caller goes on to `PHOTOS` with it. The paths are written
 * out one by one because React Native's bundler resolves `require` at build time and cannot follow
 * a path put together at run time.
 */
import type { ImageSourcePropType } from 'react-native';
import { DESSIN_METIER, type CleDessin } from '../theme/dessinMetier';

/** A trade's picture, or the one that welcomes a new user. */
export type ClePhoto = CleDessin | 'bienvenue';

/** Drawn by scripts/photos/ecrire.ts. */
export const PHOTOS: Readonly<Record<ClePhoto, ImageSourcePropType>> = {
  boulangerie: require('../../../assets/photos/boulangerie.webp'),
  poulets: require('../../../assets/photos/poulets.webp'),
  boutique: require('../../../assets/photos/boutique.webp'),
  'moto-taxi': require('../../../assets/photos/moto-taxi.webp'),
  maraichage: require('../../../assets/photos/maraichage.webp'),
  coiffure: require('../../../assets/photos/coiffure.webp'),
  couture: require('../../../assets/photos/couture.webp'),
  pisciculture: require('../../../assets/photos/pisciculture.webp'),
  malewa: require('../../../assets/photos/malewa.webp'),
  'mobile-money': require('../../../assets/photos/mobile-money.webp'),
  manioc: require('../../../assets/photos/manioc.webp'),
  cosmetiques: require('../../../assets/photos/cosmetiques.webp'),
  quincaillerie: require('../../../assets/photos/quincaillerie.webp'),
  menuiserie: require('../../../assets/photos/menuiserie.webp'),
  savonnerie: require('../../../assets/photos/savonnerie.webp'),
  bienvenue: require('../../../assets/photos/bienvenue.webp'),
};

/** The server may send a trade that has no picture yet. */
export function photoDuModele(modeleId: string): ClePhoto | undefined {
  // An id that the table does not hold, such as 'apiculture', gives `undefined`, to be handled
  // before indexing `PHOTOS`.
  return DESSIN_METIER[modeleId];
}
