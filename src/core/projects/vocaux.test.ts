/*
 * Checks the functions that tie a recording to its question, as plain values in and out with no
 * store or file system. States are built with `capturerVocal` and then passed to the functions
 * that list, drop or reconcile recordings, so the cases also show that these agree on one state
 * shape.
 */
import { VOCAL_EN_ATTENTE as ATTENTE } from '../../engine/formulas/reponses';
import {
  capturerVocal,
  delaiAvantPassage,
  fichiersOrphelins,
  reconcilier,
  retirerVocalPerdu,
  vocauxBloquantsDocument,
  vocauxEnAttente,
  type ReponsesVocales,
} from './vocaux';

const vide: ReponsesVocales = { reponses: {}, vocaux: {} };

test.each([
  ['no answer', {}, ATTENTE, []],
  ['an empty answer', { q: '' }, ATTENTE, []],
  ['a recording that waits', { q: ATTENTE }, ATTENTE, []],
  ['a typed answer', { q: 'Du pain' }, 'Du pain', ['q']],
])('recording over %s', (_cas, reponses, reponse, remplacements) => {
  // The second recording replaces 'a' by 'b'. Over 'Du pain' the question must stay listed once in
  // `remplacements`, with the typed answer untouched.
  const etat = capturerVocal(capturerVocal({ ...vide, reponses }, 'q', 'a'), 'q', 'b');
  expect(etat).toEqual({ reponses: { q: reponse }, vocaux: { q: 'b' }, remplacements });
  expect(vocauxEnAttente(etat)).toEqual(['q']);
  expect(reconcilier(etat)).toEqual({ etat, aSupprimer: [] });
});

test('a lost recording costs no typed answer', () => {
  const etat = capturerVocal(
    capturerVocal({ ...vide, reponses: { tapee: 'Du pain' } }, 'tapee', 'a'),
    'dite',
    'b',
  );
  // 'tapee' keeps its text, while 'dite' held only the waiting marker and loses its key.
  expect(retirerVocalPerdu(retirerVocalPerdu(etat, 'tapee'), 'dite')).toEqual({
    reponses: { tapee: 'Du pain' },
    vocaux: {},
    remplacements: [],
  });
});

test('a stored project is brought into line with its recordings', () => {
  const vocaux = { sans_reponse: 'a', confirmee: 'b' };
  expect(reconcilier({ reponses: { confirmee: 'Du pain' }, vocaux })).toEqual({
    etat: {
      reponses: { confirmee: 'Du pain', sans_reponse: ATTENTE },
      vocaux: { sans_reponse: 'a' },
      remplacements: [],
    },
    aSupprimer: ['b'],
  });
  // `toEqual` ignores the undefined `remplacements` that comes back here.
  expect(reconcilier({})).toEqual({ etat: vide, aSupprimer: [] });
});

test('a plan waits for the recordings of its own level', () => {
  const questions = [
    { id: 'a', niveau: 3 },
    { id: 'b', niveau: 1 },
    { id: 'c', niveau: 2 },
  ];
  // 'a' is above level 2, 'c' has its text, and 'q_du_socle' is not among the questions given.
  const reponses = { a: ATTENTE, b: ATTENTE, c: 'Du pain', q_du_socle: ATTENTE };
  expect(vocauxBloquantsDocument(questions, reponses, 2)).toEqual(['b']);
});

test('a recording belongs to whoever names its file, wherever the folder was', () => {
  // '%20' decodes to a space and so matches; '50%.m4a' cannot be decoded and is compared raw.
  const presents = ['file:///b/vocal%201.m4a', 'file:///b/vocal-2.m4a', 'file:///b/50%.m4a'];
  const vocaux = { q: 'file:///a/vocal 1.m4a', r: 'file:///a/50%.m4a' };
  expect(fichiersOrphelins(presents, vocaux)).toEqual(['file:///b/vocal-2.m4a']);
});

// 995,000 + 20,000 - 1,000,000 leaves 15,000; a start at 9,000,000 would give 8,020,000 and is
// capped at the spacing.
test.each([
  ['first', 0, 0],
  ['just after another', 995_000, 15_000],
  ['after the clock was set back', 9_000_000, 20_000],
])('a pass that comes %s waits %d → %d ms', (_cas, dernier, attente) =>
  expect(delaiAvantPassage(dernier, 1_000_000, 20_000)).toBe(attente),
);
