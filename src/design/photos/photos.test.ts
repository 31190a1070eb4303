/*
 * Holds the catalogue of trades, the picture table, the credits and the files on disk against one
 * another. The last test reads the real files, so a missing one fails there.
 */
import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { MODELES } from '../../engine/interview/modeles';
import { CREDITS_PHOTOS } from './credits';
import { PHOTOS, photoDuModele, type ClePhoto } from './photos';

test('every trade of the catalogue has a picture of its own, and its credit', () => {
  const photos = MODELES.map((modele) => photoDuModele(modele.id));
  // A set drops duplicates, so two trades sharing a picture would make it smaller than the
  // catalogue.
  expect(new Set(photos).size).toBe(MODELES.length);
  const credites = CREDITS_PHOTOS.map((credit) => credit.id);
  expect(credites).toEqual(Object.keys(PHOTOS));
  expect(credites).toEqual(expect.arrayContaining(photos));
});

test('a trade that the app does not know has no picture', () => {
  expect(photoDuModele('apiculture')).toBeUndefined();
});

test.each(Object.keys(PHOTOS) as ClePhoto[])(
  '%s is a light WebP picture that is cropped as planned',
  (cle) => {
    const fichier = readFileSync(join(__dirname, `../../../assets/photos/${cle}.webp`));
    // The first chunk of such a file holds the picture's sides, each less one.
    expect(fichier.toString('latin1', 8, 16)).toBe('WEBPVP8X');
    // Width and height are three bytes each, lowest byte first, from bytes 24 and 27. They lie
    // there only in the 'VP8X' form, which is why the header is checked first.
    const [largeur, hauteur] = [24, 27].map((octet) => fichier.readUIntLE(octet, 3) + 1);
    expect(largeur! / hauteur!).toBeCloseTo(cle === 'bienvenue' ? 3 / 4 : 4 / 3);
    expect(fichier.length).toBeLessThan(45_000);
  },
);
