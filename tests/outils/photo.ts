import type { Page } from 'playwright-core';
import type { Telephone } from './parcours';

export interface Fichier {
  readonly name: string;
  readonly mimeType: string;
  readonly buffer: Buffer;
}

/** Does what opens a file chooser, and gives it this file; null closes it again. */
export async function donner<T>(
  { page }: Telephone,
  fichier: Fichier | null,
  ouvrir: () => Promise<T>,
): Promise<T> {
  const selecteur = page.waitForEvent('filechooser').then((s) => s.setFiles(fichier ?? []));
  const [resultat] = await Promise.all([ouvrir(), selecteur]);
  return resultat;
}

/**
 * A photo as a phone held upright takes it: the image lies on its side, and the file tells how to turn it
 * and where it was taken. Turned, it is red above and blue below.
 */
export async function photoDeTelephone(page: Page, nom = 'photo.jpg'): Promise<Fichier> {
  const base64 = await page.evaluate(() => {
    const toile = Object.assign(document.createElement('canvas'), { width: 2400, height: 1800 });
    const dessin = toile.getContext('2d')!;
    dessin.fillStyle = 'red';
    dessin.fillRect(0, 0, 1200, 1800);
    dessin.fillStyle = 'blue';
    dessin.fillRect(1200, 0, 1200, 1800);
    return toile.toDataURL('image/jpeg', 0.9).split(',')[1]!;
  });
  const image = Buffer.from(base64, 'base64');
  const buffer = Buffer.concat([image.subarray(0, 2), exif(), image.subarray(2)]);
  return { name: nom, mimeType: 'image/jpeg', buffer };
}

const TEXTE = 2;
const COURT = 3;
const LONG = 4;
const FRACTION = 5;

/** The segment that a phone writes: "turn it a quarter to the right", and 4° 19' S, 15° 18' E. */
function exif(): Buffer {
  const lieu = 38;
  const degres = lieu + 2 + 4 * 12 + 4;
  const tiff = Buffer.concat([
    Buffer.from('MM\0*\0\0\0\x08', 'latin1'),
    repertoire([
      [0x0112, COURT, 1, 6 << 16],
      [0x8825, LONG, 1, lieu],
    ]),
    repertoire([
      [1, TEXTE, 2, 'S'.charCodeAt(0) << 24],
      [2, FRACTION, 3, degres],
      [3, TEXTE, 2, 'E'.charCodeAt(0) << 24],
      [4, FRACTION, 3, degres + 24],
    ]),
    ...[4, 19, 0, 15, 18, 0].map((nombre) => entiers(nombre, 1)),
  ]);
  const entete = Buffer.from('\xff\xe1\0\0Exif\0\0', 'latin1');
  entete.writeUInt16BE(tiff.length + 8, 2);
  return Buffer.concat([entete, tiff]);
}

function repertoire(champs: readonly (readonly [number, number, number, number])[]): Buffer {
  const compte = Buffer.alloc(2);
  compte.writeUInt16BE(champs.length);
  const lignes = champs.map(([cle, type, nombre, valeur]) =>
    entiers(cle * 0x10000 + type, nombre, valeur),
  );
  return Buffer.concat([compte, ...lignes, entiers(0)]);
}

function entiers(...nombres: readonly number[]): Buffer {
  const octets = Buffer.alloc(nombres.length * 4);
  nombres.forEach((nombre, i) => octets.writeUInt32BE(nombre, i * 4));
  return octets;
}
