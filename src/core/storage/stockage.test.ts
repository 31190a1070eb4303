/*
 * Checks the storage helpers against the platform's store, with single operations replaced to make
 * them fail. Reads must tell absent from damaged, and writes and erases count as done only if the
 * store bears them out afterwards.
 */
import { magasin, type Magasin } from '../../platform/magasin';
import {
  ecrire,
  ecrireVerifie,
  effacerStockage,
  effacerVerifie,
  lire,
  lireDistinct,
  lireEtat,
} from './stockage';

const refuser = async () => {
  throw new Error('store unavailable');
};
/**
 * The other operations still reach the real store.
 */
const avec = (operations: Partial<Magasin>): Magasin => ({ ...magasin, ...operations });

beforeEach(() => magasin.clear());

test('a value comes back as written, without its empty fields', async () => {
  expect(await ecrire('projet:1', { nom: 'Élodie', suivi: undefined })).toBe(true);
  expect(await lire('projet:1')).toEqual({ nom: 'Élodie' });
  // Writing null removes the key, so the next read finds it absent.
  expect(await ecrire('projet:1', null)).toBe(true);
  expect(await lireEtat('projet:1')).toEqual({ etat: 'absent' });
  expect(await ecrire('projet:1', undefined)).toBe(true);
});

// Even an empty text is damaged, since it is not JSON. Reading leaves it in place, as the last
// check shows.
test.each(['', '{"nom":', 'nom'])('the stored text %j is damaged, not absent', async (texte) => {
  await magasin.setItem('projet:1', texte);
  expect(await lireEtat('projet:1')).toEqual({ etat: 'illisible' });
  expect(await lire('projet:1')).toBeNull();
  expect(await magasin.getItem('projet:1')).toBe(texte);
});

// A failed read must not pass for an absent key, or a caller could take existing data for none.
test('a read that fails says nothing about what is stored', async () => {
  expect(await lireDistinct(avec({ getItem: refuser }), 'projets')).toEqual({ etat: 'illisible' });
});

test.each<[string, Partial<Magasin>, unknown]>([
  ['is refused', { setItem: refuser }, 1],
  ['cannot be checked', { getItem: refuser }, 1],
  ['stores something else', { setItem: (cle) => magasin.setItem(cle, '2') }, 1],
  ['removes nothing', { removeItem: async () => {} }, null],
  ['has no JSON text', {}, () => 1],
  ['has no JSON text either', {}, 1n],
])('a write that %s is not taken for done', async (_cas, operations, valeur) => {
  // What cannot be a JSON text is a fault of the caller's, and told as one.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  // An old value is there first, so a removal that does nothing leaves something to be found.
  await magasin.setItem('reglages', '0');
  expect(await ecrireVerifie(avec(operations), 'reglages', valeur)).toBe(false);
});

test('an erase is done only when nothing is left', async () => {
  expect(await effacerStockage()).toBe(true);
  await ecrire('projets', []);
  expect(await effacerVerifie(avec({ clear: refuser }))).toBe(false);
  // This `clear` resolves without erasing, so its success alone proves nothing.
  expect(await effacerVerifie(avec({ clear: async () => {} }))).toBe(false);
  expect(await lire('projets')).toEqual([]);
  expect(await effacerStockage()).toBe(true);
  expect(await magasin.getAllKeys()).toEqual([]);
});
