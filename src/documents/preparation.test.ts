/*
 * Runs the preparation of images and PDFs on the files of the test platform, with only the
 * rendering replaced. Each test writes a source in the cache, prepares it, then compares the
 * record with the files that are really there. The failures matter as much as the successes: they
 * must give the right reason and leave nothing in the pieces folder.
 */
import { createHash } from 'node:crypto';
import { listerFichiers, uriFichier } from '../core/documents/fichiersPieces';
import type { CodeNature } from '../engine/papers/reglesPieces';
import { adresse, fichiers } from '../platform/fichiers';
import { jpegEssai } from '../../testing/photosEssai';
import { contientMetadonnees } from './jpeg';
import { preparerImage, preparerPdf } from './preparation';
import type { SourceImage } from './prises';

jest.mock('./rendu', () => jest.requireActual('../../testing/photosEssai'));

const PROJET = 'projet-1';
const PRISE = adresse('cache', 'ImagePicker/prise.jpg');

const demande = (nature: CodeNature) => ({
  projetId: PROJET,
  nature,
  cible: null,
  pieceExigeeId: null,
});
const source = (champs: Partial<SourceImage> = {}): SourceImage => ({
  type: 'image',
  uri: PRISE,
  largeur: 4000,
  hauteur: 3000,
  origine: 'appareil_photo',
  ...champs,
});
/**
 * The length is exact and the rest stays zero, so that a test can sit right at the size limit with
 * a valid header.
 */
const pdf = (taille: number, debut = '%PDF-1.4') => {
  const octets = new Uint8Array(taille);
  octets.set([...debut].map((lettre) => lettre.charCodeAt(0)));
  return octets;
};

// Some tests write text over the photo, and others leave documents behind, so both places start
// afresh.
beforeEach(async () => {
  await fichiers.supprimer(adresse('documents', 'pieces'));
  await fichiers.ecrireOctets(PRISE, jpegEssai());
});
// The spies sit on the shared fichiers object and would otherwise break the tests that follow.
afterEach(() => jest.restoreAllMocks());

test('a photo is kept small, clean and with its thumbnail, and nothing else of it remains', async () => {
  const resultat = await preparerImage(source(), demande('lieu'), {
    priseLe: '2026-03-05T08:00:00.000Z',
  });
  if (!resultat.ok) throw new Error(resultat.raison);
  const { piece } = resultat;
  const [photo, vignette] = await Promise.all(
    [piece.fichier, piece.vignette!].map((nom) => fichiers.lireOctets(uriFichier(PROJET, nom))),
  );
  expect([photo!, vignette!].map(contientMetadonnees)).toEqual([false, false]);
  expect(vignette!.length).toBeLessThan(photo!.length);
  expect(piece).toMatchObject({
    format: 'image/jpeg',
    octets: photo!.length,
    sha256: createHash('sha256').update(photo!).digest('hex'),
    // The third try: the first two are too heavy for a scene.
    largeur: 1024,
    hauteur: 512,
    priseLe: '2026-03-05T08:00:00.000Z',
  });
  // The renders must be gone from the cache, but the source stays, for its caller to delete.
  expect(await fichiers.lister(adresse('cache', 'ImageManipulator'))).toEqual([]);
  expect(await fichiers.existe(PRISE)).toBe(true);
});

test('a photo from the gallery has no time, and its size need not be known', async () => {
  // A size of 0 means unknown; the width on record is that of the render, 1280, not the 0 given
  // here.
  const galerie = source({ origine: 'galerie', largeur: 0, hauteur: 0 });
  expect(await preparerImage(galerie, demande('devis'))).toMatchObject({
    piece: { priseLe: null, largeur: 1280 },
  });
});

// The same unreadable file gives "erreur" when it comes from the camera, as the table below shows.
test('an image of the gallery that is none is told apart from a photo that could not be made', async () => {
  await fichiers.ecrireTexte(PRISE, 'texte');
  const galerie = source({ origine: 'galerie' });
  expect(await preparerImage(galerie, demande('lieu'))).toEqual({ ok: false, raison: 'format' });
});

test.each<[string, () => unknown, string]>([
  ['the image cannot be opened', () => fichiers.ecrireTexte(PRISE, 'texte'), 'erreur'],
  [
    'the thumbnail does not fit',
    () => {
      // The real function is taken before the spy replaces it, or the mock would call itself. Only
      // the thumbnail fails, once the photo is already written, so the cleanup has a file to
      // remove.
      const { ecrireOctets } = fichiers;
      jest
        .spyOn(fichiers, 'ecrireOctets')
        .mockImplementation((uri, octets) =>
          /\.v\.jpg$/.test(uri) ? Promise.reject(new Error('full')) : ecrireOctets(uri, octets),
        );
    },
    'erreur',
  ],
  [
    'the file is not what was written',
    () => {
      // Only what is read back from the pieces folder is cut to 40 bytes; for the source, an
      // undefined end gives the whole file.
      const { lireOctets } = fichiers;
      jest
        .spyOn(fichiers, 'lireOctets')
        .mockImplementation(async (uri) =>
          (await lireOctets(uri)).subarray(0, /pieces/.test(uri) ? 40 : undefined),
        );
    },
    'format',
  ],
])('when %s, no file stays', async (_, gener, raison) => {
  await gener();
  expect(await preparerImage(source(), demande('lieu'))).toEqual({ ok: false, raison });
  expect(await listerFichiers()).toEqual([]);
  expect(await fichiers.lister(adresse('cache', 'ImageManipulator'))).toEqual([]);
});

// The limit is 5 × 1024 × 1024 = 5,242,880 bytes, itself allowed. A null size makes the code
// measure the file, which is how the third row is caught. In the last, the told size of 100 passes
// and the content is refused.
test.each([
  ['the largest one', pdf(5_242_880), 5_242_880, undefined],
  ['one whose size is not told', pdf(2000), null, undefined],
  ['one byte too many', pdf(5_242_881), null, 'trop_lourd'],
  ['a photo under the name of a PDF', jpegEssai(), 100, 'format'],
])('a PDF: %s', async (_, octets, taille, raison) => {
  const uri = adresse('cache', 'DocumentPicker/devis.pdf');
  await fichiers.ecrireOctets(uri, octets);
  const resultat = await preparerPdf({ type: 'pdf', uri, taille }, demande('devis'));
  expect(resultat).toMatchObject(
    raison ? { raison } : { piece: { octets: octets.length, vignette: null, origine: 'fichier' } },
  );
  // The refused ones must not leave a copy either.
  expect(await listerFichiers()).toHaveLength(raison ? 0 : 1);
});
