/*
 * Checks the two steps that decide which files may go. The first gathers the project ids and gives
 * null as soon as one may be missing; the second compares the files present with those that the
 * documents of these projects name. Both work on plain values, so no storage is needed.
 */
import { magasinVide } from '../core/documents/magasinPieces';
import type { Lecture } from '../core/storage/stockage';
import { pieceEssai } from '../../testing/pieceEssai';
import { fichiersANettoyer, idsProjetsConnus } from './orphelins';

const resume = (id: string) => ({ id, modeleId: 'boulangerie' });
const ok = (valeur: unknown): Lecture => ({ etat: 'ok', valeur });
const INDEX = ok([resume('a'), resume('b')]);

// In the first row a and b come from the list, c is the open project, e and d come from the keys.
// "projets" lacks the colon of the prefix, and "projet:" leaves an empty id, which is dropped.
test.each<[string, Lecture, readonly string[] | null, readonly string[] | null]>([
  [
    'in the list, open, or only stored',
    INDEX,
    ['projets', 'pieces:b', 'pieces:d', 'projet:e', 'projet:'],
    ['a', 'b', 'c', 'e', 'd'],
  ],
  ['in a list that cannot be read', { etat: 'illisible' }, [], null],
  ['without a list', { etat: 'absent' }, [], null],
  ['in an empty list', ok([]), [], null],
  ['in a list that lost one', ok([resume('a'), {}]), [], null],
  ['without the keys', INDEX, null, null],
  ['with an id that is no safe name', INDEX, ['projet:mon projet'], null],
])('projects %s', (_, index, cles, ids) => {
  expect(idsProjetsConnus({ index, cles, actifId: 'c' })).toEqual(ids);
});

test('a file goes only when a store that can be trusted does not name it', () => {
  const piece = pieceEssai(1, 'devis');
  const magasin = (pieces: readonly unknown[]) => ok({ ...magasinVide(), pieces });
  const metadonnees = {
    sur: magasin([piece]),
    vide: { etat: 'absent' },
    illisible: { etat: 'illisible' },
    abime: magasin([piece, { ...piece, id: 'autre', sha256: 'x' }]),
  } as const;
  // "jamais_lu" is a known project without any reading, while "inconnu", added below, is no known
  // project at all.
  const ids = [...Object.keys(metadonnees), 'jamais_lu'];
  const presents = [...ids, 'inconnu'].flatMap((id) => [
    `${id}/piece-1.jpg`,
    `${id}/piece-1.v.jpg`,
    `${id}/perdu.jpg`,
  ]);
  // One file goes from "sur", three each from "vide" and "inconnu", and the one outside any
  // folder: eight. A single bad record is enough for "abime" to keep everything.
  expect(fichiersANettoyer({ presents: [...presents, 'seul.jpg'], ids, metadonnees })).toEqual([
    'sur/perdu.jpg',
    ...presents.filter((chemin) => /^(vide|inconnu)/.test(chemin)),
    'seul.jpg',
  ]);
  // The ids decide, not the readings: without ids, even the files named in metadonnees go.
  expect(fichiersANettoyer({ presents: new Set(presents), ids: [], metadonnees })).toEqual(
    presents,
  );
  expect(fichiersANettoyer({ presents: null, ids, metadonnees })).toEqual([]);
});
