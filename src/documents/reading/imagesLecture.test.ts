/*
 * Checks the images made ready for reading, from a stored photo, for a second and smaller sending,
 * and from a crop. Rendering and the picker are faked, while files are written and listed through
 * `fichiers`, so the tests also see what is left behind. `envoyee` turns a result into one number
 * that tells which side and quality were used, or into the reason of the failure.
 */
import * as selecteur from 'expo-image-picker';
import { uriFichier } from '../../core/documents/fichiersPieces';
import type { Piece } from '../../core/documents/piece';
import { adresse, fichiers } from '../../platform/fichiers';
import { jpegEssai } from '../../../testing/photosEssai';
import { pieceEssai } from '../../../testing/pieceEssai';
import { imageDePiece, imageDePieceReduite, imageRecadree } from './imagesLecture';
import { contientMetadonnees, hex } from '../jpeg';
import { ESSAIS_REPLI_LECTURE, OCTETS_REPLI_LECTURE } from './lecture';
import type { ResultatImage } from '../valeurPieces';

jest.mock('../rendu', () => jest.requireActual('../../../testing/photosEssai'));
jest.mock('expo-image-picker');

/**
 * Its count in `envoyee` is 5, so a result of 5 means that the photo was not drawn again.
 */
const PHOTO = jpegEssai(5);

/** How many bytes of image the server would get. The test's renderer gives the side times the quality. */
function envoyee(resultat: ResultatImage): number | string {
  if (!resultat.ok) return resultat.raison;
  const octets = Uint8Array.from(Buffer.from(resultat.image.base64, 'base64'));
  // Checked on each successful image: the size announced is that of the decoded bytes, and the
  // metadata is gone.
  expect([octets.length, contientMetadonnees(octets)]).toEqual([resultat.image.octets, false]);
  // Splitting gives one part more than there are separators: five "07" make six parts.
  return hex(octets).split('07').length - 1;
}

async function garder(champs: Partial<Piece>): Promise<Piece> {
  const piece = pieceEssai(1, 'cahier_caisse', { largeur: 3000, hauteur: 1000, ...champs });
  // The file must exist, or `photoDe` fails. Its content is the same whatever `octets` the piece
  // declares, so the declared size alone chooses between sending and drawing again.
  await fichiers.ecrireOctets(uriFichier(piece.projetId, piece.fichier), PHOTO);
  return piece;
}

test.each<[string, Partial<Piece>, number | string]>([
  ['light enough goes as it is', { octets: 1_050_000 }, 5],
  ['one byte heavier is drawn again, 1600 pixels at 0.55', { octets: 1_050_001 }, 880],
  ['that is a PDF cannot be read', { format: 'application/pdf' }, 'format'],
])('a photo %s', async (_, champs, attendu) => {
  const piece = await garder(champs);
  expect(envoyee(await imageDePiece(piece.projetId, piece))).toBe(attendu);
});

test('a photo found too heavy by the server is made smaller still', async () => {
  const piece = await garder({});
  const reduire = (cible: number) =>
    imageDePieceReduite(piece.projetId, piece, ESSAIS_REPLI_LECTURE, cible);
  // The first step, 1280 × 0.5 = 640, is enough for this target. The lower target below needs the
  // second, 1024 × 0.4 = 409.6, counted as 410.
  expect(envoyee(await reduire(OCTETS_REPLI_LECTURE))).toBe(640);
  expect(envoyee(await reduire(600_000))).toBe(410);
  // Without its file, the piece ends in a result with a reason, not in a rejected promise.
  await fichiers.supprimer(uriFichier(piece.projetId, piece.fichier));
  expect(envoyee(await reduire(600_000))).toBe('erreur');
});

test('what was cropped is sent, and kept nowhere', async () => {
  const copie = (nom: string) => adresse('cache', `ImagePicker/${nom}.jpg`);
  await fichiers.ecrireOctets(copie('ancienne'), PHOTO);
  // The picker leaves two files but returns the address of one. The other can be found only by
  // comparing the folder with the list of what was there before.
  jest.mocked(selecteur.launchImageLibraryAsync).mockImplementation(async (options) => {
    expect(options?.allowsEditing).toBe(true);
    await fichiers.ecrireOctets(copie('recadree'), PHOTO);
    await fichiers.ecrireOctets(copie('rendue'), PHOTO);
    return { canceled: false, assets: [{ uri: copie('rendue'), width: 500, height: 900 }] };
  });
  // The longer side, 900, is the one that counts: 630 is 900 × 0.7.
  expect(envoyee(await imageRecadree('galerie', [copie('ancienne')]))).toBe(630);
  const restes = await fichiers.lister(adresse('cache', 'ImagePicker'));
  // The older copy stays because it was passed as `avant`; both new ones are gone, and so are the
  // renderer's files.
  expect(restes.map(({ nom }) => nom)).toEqual(['ancienne.jpg']);
  expect(await fichiers.lister(adresse('cache', 'ImageManipulator'))).toEqual([]);
});
