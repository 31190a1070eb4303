/*
 * Checks the pure functions on the project list: reading back a stored one, adding or replacing a
 * summary, sorting and removing. Stored values are treated as unknown data, so whole lists, single
 * entries and single fields are damaged in turn to see what is dropped and what is repaired.
 * Nothing here touches the store.
 */
import {
  avecResume,
  relireResumes,
  resumeDe,
  sansResume,
  trierResumes,
  type ResumeProjet,
} from './projets';

const resume = (id: string, modifieLe = '2026-01-01T00:00:00.000Z'): ResumeProjet =>
  resumeDe({ id, modeleId: 'boulangerie', niveau: 1, modifieLe }, `  Pain ${id} `, 'en_cours');

const ids = (liste: readonly ResumeProjet[]) => liste.map(({ id }) => id);

describe('a stored list', () => {
  const suivi = { avancement: [1, 0.5, 0, 0], restantes: 0, pourMonter: 12 };
  const sain = { ...resume('a'), etat: 'plan_pret', suivi };

  // The last value is the text of an empty list, which is not parsed here and so holds nothing
  // either.
  test.each([[{}], [3], [null], ['[]']])('that is %j holds nothing', (valeur) =>
    expect(relireResumes(valeur)).toEqual([]),
  );

  test('keeps its sound entries, the first of each id', () => {
    // An entry needs a filled `id` and a `modeleId`. The last one repeats the id of `sain` at
    // level 2 and loses to the first.
    const liste = [null, [], { id: '', modeleId: 'x' }, { id: 'b' }, sain, { ...sain, niveau: 2 }];
    expect(relireResumes(liste)).toEqual([sain]);
  });

  // A bad `pourMonter` costs only itself, while a bad `avancement` or `restantes` drops the whole
  // `suivi`. The unknown field `autre` must vanish in each case.
  test.each([
    [{ niveau: 0 }, { niveau: 1 }],
    [{ niveau: '2' }, { niveau: 1 }],
    [{ nomProjet: '' }, { nomProjet: null }],
    [{ modifieLe: 5 }, { modifieLe: '1970-01-01T00:00:00.000Z' }],
    [{ etat: 'fini' }, { etat: 'en_cours' }],
    [{ etat: 'archive' }, { etat: 'archive' }],
    [{ suivi: { ...suivi, pourMonter: -1 } }, { suivi: { ...suivi, pourMonter: null } }],
    [{ suivi: { ...suivi, avancement: [1, 1, 1] } }, { suivi: undefined }],
    [{ suivi: { ...suivi, avancement: [1, 1, 1, 1.5] } }, { suivi: undefined }],
    [{ suivi: { ...suivi, restantes: null } }, { suivi: undefined }],
  ])('with %j is repaired to %j', (stocke, repare) =>
    expect(relireResumes([{ ...sain, ...stocke, autre: 1 }])).toEqual([{ ...sain, ...repare }]),
  );
});

test('a new project goes first in the list, a changed one keeps its place', () => {
  const liste = [resume('a'), resume('b')];
  expect(ids(avecResume(liste, resume('c')))).toEqual(['c', 'a', 'b']);
  const change = resume('b', '2026-02-01T00:00:00.000Z');
  expect(avecResume(liste, change)).toEqual([liste[0], change]);
  // The newest date comes first; the two entries with equal dates keep their order.
  expect(ids(trierResumes([...liste, change]))).toEqual(['b', 'a', 'b']);
});

test('only the open project’s deletion closes it', () => {
  const liste = [resume('a'), resume('b')];
  // The second argument is the open project and the third the deleted one: deleting 'b' below
  // leaves 'a' open.
  expect(sansResume(liste, 'a', 'a')).toEqual({ liste: [liste[1]], actifId: null });
  expect(sansResume(liste, 'a', 'b')).toEqual({ liste: [liste[0]], actifId: 'a' });
});
