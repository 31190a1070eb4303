import { ecrire, lire } from '../storage/stockage';
import { adresse, fichiers } from '../../platform/fichiers';
import { magasin } from '../../platform/magasin';
import {
  effacerPiecesProjet,
  effacerToutesLesCopies,
  effacerToutesLesPieces,
  effacerVisibles,
} from './effacement';

/** The phone's copies in Downloads. */
const mockCopies = {
  disponible: jest.fn(() => true),
  supprimer: jest.fn(async (uri: string) => uri !== 'content://tenace'),
  effacerTout: jest.fn(async () => 0),
};
jest.mock('expo', () => ({
  requireOptionalNativeModule: () => ({
    disponible: () => mockCopies.disponible(),
    supprimer: (uri: string) => mockCopies.supprimer(uri),
    effacerTout: () => mockCopies.effacerTout(),
  }),
}));

const photo = (projet: string) => adresse('documents', `pieces/${projet}/photo.jpg`);

beforeEach(async () => {
  for (const projet of ['a', 'b']) {
    await fichiers.ecrireTexte(photo(projet), 'photo');
    await ecrire(`pieces:${projet}`, { pieces: [] });
  }
});
afterEach(() => jest.restoreAllMocks());

test('a project’s documents go, and no other’s', async () => {
  await effacerPiecesProjet('a');
  await effacerPiecesProjet('a');
  expect([await fichiers.existe(photo('a')), await lire('pieces:a')]).toEqual([false, null]);
  expect([await fichiers.existe(photo('b')), await lire('pieces:b')]).toEqual([
    true,
    { pieces: [] },
  ]);
  await effacerToutesLesPieces(['a', 'b']);
  expect([await fichiers.existe(photo('b')), await lire('pieces:b')]).toEqual([false, null]);
});

test.each<[string, () => void]>([
  ['a folder stays', () => jest.spyOn(fichiers, 'supprimer').mockRejectedValue(new Error())],
  ['nobody can tell', () => jest.spyOn(fichiers, 'existe').mockRejectedValue(new Error())],
  ['a key stays', () => jest.spyOn(magasin, 'removeItem').mockResolvedValue()],
])('an erasure is not told as done when %s', async (_, empecher) => {
  empecher();
  await expect(effacerPiecesProjet('a')).rejects.toThrow('effacement_non_verifie');
  await expect(effacerToutesLesPieces(['a'])).rejects.toThrow('effacement_non_verifie');
});

test('the copies that the phone keeps stay on record', async () => {
  const copie = (uri: string) => ({ nom: 'Devis.jpg', adresse: uri });
  const index = { dossier: 'Le bon pain', copies: { p: copie('content://p') } };
  await ecrire('visibles:a', index);
  await ecrire('visibles:b', {
    ...index,
    copies: { ...index.copies, q: copie('content://tenace') },
  });
  await Promise.all([effacerVisibles('a'), effacerVisibles('b'), effacerVisibles('absent')]);
  expect(await lire('visibles:a')).toBeNull();
  expect(await lire('visibles:b')).toEqual({ ...index, copies: { q: copie('content://tenace') } });
});

test('copies that may remain are told', async () => {
  expect(await effacerToutesLesCopies()).toBe(0);
  mockCopies.effacerTout.mockResolvedValueOnce(3).mockRejectedValueOnce(new Error());
  expect(await effacerToutesLesCopies()).toBe(3);
  expect(await effacerToutesLesCopies()).toBe(1);
  mockCopies.disponible.mockReturnValueOnce(false);
  expect(await effacerToutesLesCopies()).toBe(0);
});
