/*
 * Runs a classeur's erasures against the platform's file and storage modules, and checks what is
 * left after each. Before a test, one photo and one record are laid down for each of the projects
 * a and b, with a shared file and a printed one in the cache; `restes` reads these six back in a
 * fixed order, so that an expected array shows what went. The failure cases replace a platform
 * method with a spy, which is taken off after the test.
 */
import { ecrire, lire } from '../storage/stockage';
import { adresse, fichiers } from '../../platform/fichiers';
import { magasin } from '../../platform/magasin';
import { creerClasseur } from './classeur';

const photo = (projet: string) => adresse('documents', `pieces/${projet}/photo.jpg`);
const PARTAGE = adresse('cache', 'partage/1/Plan.pdf');
const IMPRESSION = adresse('cache', 'Print/plan.pdf');

let classeur: ReturnType<typeof creerClasseur>;
beforeEach(async () => {
  classeur = creerClasseur();
  for (const uri of [photo('a'), photo('b'), PARTAGE, IMPRESSION]) {
    await fichiers.ecrireTexte(uri, 'contenu');
  }
  for (const projet of ['a', 'b']) await ecrire(`pieces:${projet}`, { pieces: [] });
});
afterEach(() => jest.restoreAllMocks());

/**
 * In this order: the photos of a and b, the shared file, the printed file, then the records of a
 * and b, null for one that is gone.
 */
const restes = async () => {
  const uris = [photo('a'), photo('b'), PARTAGE, IMPRESSION];
  const existent = await Promise.all(uris.map(fichiers.existe));
  return [...existent, await lire('pieces:a'), await lire('pieces:b')];
};

test('a project’s documents go, with what was shared last, and no other’s', async () => {
  await classeur.effacerPiecesProjet('a');
  // The second call finds nothing to erase and must still resolve, since a file that is absent
  // counts as gone.
  await classeur.effacerPiecesProjet('a');
  expect(await restes()).toEqual([false, true, false, true, null, { pieces: [] }]);
  await classeur.effacerToutesLesPieces();
  // The record of b outlives its files: this erasure deletes the pieces folder and what the cache
  // holds, but writes no record.
  expect(await restes()).toEqual([false, false, false, false, null, { pieces: [] }]);
  expect(await fichiers.listerCache()).toEqual([]);
});

test.each<[string, () => void]>([
  ['a folder stays', () => jest.spyOn(fichiers, 'supprimer').mockRejectedValue(new Error())],
  ['nobody can tell', () => jest.spyOn(fichiers, 'existe').mockRejectedValue(new Error())],
])('an erasure is not told as done when %s', async (_, empecher) => {
  empecher();
  await expect(classeur.effacerPiecesProjet('a')).rejects.toThrow('effacement_non_verifie');
  await expect(classeur.effacerToutesLesPieces()).rejects.toThrow('effacement_non_verifie');
});

test('documents whose record stays keep their files', async () => {
  // The removal resolves and removes nothing. The erasure must then stop at the record, before it
  // touches a file.
  jest.spyOn(magasin, 'removeItem').mockResolvedValue();
  await expect(classeur.effacerPiecesProjet('a')).rejects.toThrow('effacement_non_verifie');
  expect(await fichiers.existe(photo('a'))).toBe(true);
});

test('a project takes no document from the start of its erasure, unless that fails', async () => {
  const rouvert = jest.fn();
  classeur.abonner(rouvert);
  const echec = classeur.pendantEffacement(['a'], () => {
    expect(classeur.estFerme('a')).toBe(true);
    return Promise.reject(new Error('effacement_non_verifie'));
  });
  await expect(echec).rejects.toThrow('effacement_non_verifie');
  expect([classeur.estFerme('a'), rouvert.mock.calls.length]).toEqual([false, 1]);
  await classeur.pendantEffacement(['a'], () => classeur.effacerPiecesProjet('a'));
  // A success leaves the project closed and calls no subscriber, so the count stays at the 1 of
  // the failure above.
  expect([classeur.estFerme('a'), rouvert.mock.calls.length]).toEqual([true, 1]);
  // Asked for twice: one that fails does not open what the other has erased.
  await classeur.pendantEffacement(['a'], () => Promise.reject(new Error())).catch(() => {});
  expect(classeur.estFerme('a')).toBe(true);
});
