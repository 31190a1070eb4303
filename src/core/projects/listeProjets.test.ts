/*
 * Checks what is found again at start from the stored list and the projects' own records. Both are
 * written to the store, sometimes as damaged text, then read back as the app would, and the
 * rebuilt list is compared with provisional summaries. The results separate three cases: no
 * project was ever stored, the list is empty, or something could not be read.
 */
import { magasin } from '../../platform/magasin';
import type { Fiche } from '../storage/fiche';
import { lireFiches, resumeProvisoire, retrouverListe } from './listeProjets';
import { CLE_PROJETS, cleProjet } from './projets';
import { ecrire, lireEtat } from '../storage/stockage';

const fiche = (niveau: number): Fiche => ({
  modeleId: 'boulangerie',
  niveau,
  modifieLe: '2026-01-01T00:00:00.000Z',
});
const resume = (id: string, niveau: number) => resumeProvisoire(id, fiche(niveau));

/** As at the start of the app. */
const retrouver = async () =>
  retrouverListe(await lireEtat(CLE_PROJETS), await lireFiches(magasin));

beforeEach(() => magasin.clear());

test('a phone without projects has no list, not an empty one', async () => {
  expect(await retrouver()).toBeNull();
  // A stored empty list is not an absent one, so the result is an empty array and not null.
  await ecrire(CLE_PROJETS, []);
  expect(await retrouver()).toEqual([]);
});

// The damage is a text cut off midway, an empty text, and sound JSON that is not a list.
test.each(['[{"id":"a","mod', '', '{}'])(
  'a list damaged to %j is rebuilt from the projects themselves',
  async (texte) => {
    await magasin.setItem(CLE_PROJETS, texte);
    await ecrire(cleProjet('a'), fiche(2));
    // Without a `niveau`, the level is read from `palier`, hence the 3 expected below.
    await ecrire(cleProjet('b'), { ...fiche(1), niveau: undefined, palier: 3 });
    expect(await retrouver()).toEqual([resume('a', 2), resume('b', 3)]);
  },
);

test('a damaged list is never taken for a phone without projects', async () => {
  await magasin.setItem(CLE_PROJETS, '[');
  expect(await retrouver()).toEqual([]);
});

test('a project whose first save stopped before the list is found again', async () => {
  // The name exists only in the list, so finding it again shows that a listed entry wins over a
  // summary made from the record.
  const connu = { ...resume('a', 1), nomProjet: 'Le bon pain' };
  await ecrire(cleProjet('a'), fiche(1));
  await ecrire(cleProjet('b'), fiche(2));
  await ecrire(CLE_PROJETS, [connu]);
  expect(await retrouver()).toEqual([connu, resume('b', 2)]);
});

test('records that cannot be read are told, so that nothing of theirs is erased', async () => {
  await ecrire(cleProjet('a'), fiche(1));
  expect(await lireFiches(magasin)).toEqual({ fiches: new Map([['a', fiche(1)]]), toutLu: true });

  // The key exists but its text does not parse: 'b' is left out of the map and `toutLu` turns
  // false.
  await magasin.setItem(cleProjet('b'), '{"modeleId":');
  const lues = await lireFiches(magasin);
  expect([[...lues.fiches.keys()], lues.toutLu]).toEqual([['a'], false]);

  const getAllKeys = () => Promise.reject(new Error('store unavailable'));
  const sansCles = await lireFiches({ ...magasin, getAllKeys });
  expect(sansCles.toutLu).toBe(false);
  // The list is absent and no record was found, yet the failed reading of the keys rules out null,
  // which would mean that nothing was ever stored.
  expect(retrouverListe({ etat: 'absent' }, sansCles)).toEqual([]);
});
