/*
 * Builds small JPEG files byte by byte and checks what the parser keeps, drops or refuses.
 * `segment` frames a content, `image` puts the start and end markers around the parts, and the
 * expected result is made from the same parts, so a comparison covers each byte and their order.
 */
import {
  analyserJpeg,
  contientMetadonnees,
  estJpeg,
  estPdf,
  hex,
  retirerMetadonneesJpeg,
} from './jpeg';

const SOI = [0xff, 0xd8];
const EOI = [0xff, 0xd9];

const lettres = (texte: string) => [...texte].map((lettre) => lettre.charCodeAt(0));

function segment(marqueur: number, contenu: readonly number[]): number[] {
  // The length counts its own two bytes but not the marker: three bytes of content give 0, 5.
  const longueur = contenu.length + 2;
  return [0xff, marqueur, longueur >> 8, longueur % 256, ...contenu];
}

/** The part of a colour profile that a file may hold, its signature at the right place. */
function profil(rang: number, nombre: number, taille = 60): number[] {
  // The signature lands at bytes 50 to 53 of the content. A `taille` of 60 keeps it whole, while
  // 53 cuts its last letter, and the profile is then dropped.
  const contenu = [...lettres('ICC_PROFILE\0'), rang, nombre, ...Array<number>(taille).fill(7)];
  contenu.splice(50, 4, ...lettres('acsp'));
  return segment(0xe2, contenu.slice(0, taille));
}

const TABLE = segment(0xdb, [1, 2, 3]);
/** With a stuffed byte, a restart marker, and one after several 0xFF. */
const SCAN = [...segment(0xda, [1]), 8, 0xff, 0x00, 9, 0xff, 0xd3, 0xff, 0xff, 0xd4, 10];
const AUTRE_SCAN = [...segment(0xda, [2]), 11, 12];
const JFIF = segment(0xe0, lettres('JFIF\0.'));
/**
 * Twelve bytes exactly; the copy with one more dot in the test below is dropped for its length.
 */
const ADOBE = segment(0xee, lettres('Adobe.......'));

const image = (...parties: readonly (readonly number[])[]) =>
  Uint8Array.from([SOI, ...parties, EOI].flat());

test('only the image is left, and what shows it right', () => {
  const photo = image(
    JFIF,
    segment(0xe0, lettres('AVI1')),
    segment(0xe1, lettres('Exif\0\0-4.32, 15.31')),
    segment(0xe1, lettres('http://ns.adobe.com/xap/1.0/\0')),
    profil(1, 1),
    profil(1, 2),
    profil(1, 1, 53),
    segment(0xed, lettres('Photoshop')),
    ADOBE,
    segment(0xee, lettres('Adobe........')),
    segment(0xfe, lettres('Chez Béa')),
    [0xff, 0xff, ...TABLE],
    SCAN,
    TABLE,
    [0xff, ...AUTRE_SCAN],
  );
  const suivie = Uint8Array.from([...photo, ...lettres('a film')]);
  const propre = image(JFIF, profil(1, 1), ADOBE, TABLE, SCAN, TABLE, AUTRE_SCAN);
  expect(retirerMetadonneesJpeg(suivie)).toEqual(propre);
  expect(retirerMetadonneesJpeg(propre)).toEqual(propre);
  // A single byte after the end marker is enough to count as metadata.
  expect([photo, Uint8Array.from([...propre, 0]), propre].map(contientMetadonnees)).toEqual([
    true,
    true,
    false,
  ]);
});

test.each<[string, readonly number[]]>([
  ['nothing between its ends', [...SOI, ...EOI]],
  ['no first marker', [0, ...SOI, ...TABLE, ...EOI]],
  ['no end', [...SOI, ...SCAN]],
  ['an end cut in two', [...SOI, ...SCAN, 0xff]],
  ['something that is no marker', [...SOI, ...TABLE, 5, ...EOI]],
  ['a stuffed byte outside its data', [...SOI, 0xff, 0x00, ...EOI]],
  ['a segment without a length', [...SOI, 0xff, 0xdb, 0, 1, ...EOI]],
  ['a segment longer than itself', [...SOI, 0xff, 0xdb, 0, 5, ...EOI]],
])('a photo with %s is none', (_, octets) => {
  // In the last case the length 5 would end the segment at byte 9 of a file of 8.
  expect(() => analyserJpeg(Uint8Array.from(octets))).toThrow('jpeg_invalide');
});

test.each([
  [0, 2000, true],
  [1024, 2000, true],
  [1025, 2000, false],
  [0, 8, false],
])('"%%PDF-" at place %i of %i bytes', (place, taille, attendu) => {
  // The search covers 1029 bytes: five letters placed at 1024 just fit, at 1025 the last falls
  // outside. Eight bytes are refused since a PDF must have more.
  const octets = new Uint8Array(taille);
  octets.set(lettres('%PDF-'), place);
  expect([estPdf(octets), estJpeg(octets)]).toEqual([attendu, false]);
});

test('a digest is written in small letters, two a byte', () => {
  expect(hex(Uint8Array.of(0, 10, 255))).toBe('000aff');
  expect(hex(Uint8Array.of(0, 10, 255).buffer)).toBe('000aff');
});
