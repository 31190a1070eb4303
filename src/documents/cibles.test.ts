/*
 * Checks how adding a target, taking one out and removing a list's row change what a document
 * backs. Every case compares the whole list of targets, so their order and the ones left alone
 * count as much as the one that changed.
 */
import { ajouterCible, retirerCible, sansElement } from './cibles';
import type { CiblePiece } from '../core/documents/piece';

const cible = (
  questionId: string,
  element: number | null,
  variables: readonly string[] = [],
): CiblePiece => ({ questionId, sousQuestionId: null, element, variables });

/**
 * The order "b", "a" shows that a merge keeps what is there and appends: adding "a", "c", "c"
 * gives "b", "a", "c".
 */
const DEPART = [cible('q', null, ['b', 'a']), cible('liste', 1)];

test.each<[string, CiblePiece, readonly CiblePiece[]]>([
  [
    'the same target',
    cible('q', null, ['a', 'c', 'c']),
    [cible('q', null, ['b', 'a', 'c']), DEPART[1]!],
  ],
  ['another row', cible('liste', 2), [...DEPART, cible('liste', 2)]],
  [
    'another field',
    { ...cible('liste', 1), sousQuestionId: 'photo' },
    [...DEPART, { ...cible('liste', 1), sousQuestionId: 'photo' }],
  ],
])('a document also backs %s', (_, ajoutee, cibles) => {
  expect(ajouterCible({ cibles: DEPART }, ajoutee)).toEqual({ cibles });
});

test.each<[string, CiblePiece, readonly CiblePiece[]]>([
  ['one variable', cible('q', null, ['a']), [cible('q', null, ['b']), DEPART[1]!]],
  ['its last variables', cible('q', null, ['a', 'b', 'c']), [DEPART[1]!]],
  ['a question', cible('q', null), [DEPART[1]!]],
  ['what it never backed', cible('q', 0), DEPART],
])('a document no longer backs %s', (_, retiree, cibles) => {
  expect(retirerCible({ cibles: DEPART }, retiree)).toEqual({ cibles });
});

// Row 1 loses its target and row 3 becomes row 2; row 0, the target without a row and the other
// question stay.
test('documents follow the rows of their list when one is removed', () => {
  const autres = [cible('autre', 1), cible('liste', null), cible('liste', 0)];
  const piece = { cibles: [...autres, cible('liste', 1), cible('liste', 3)] };
  expect(sansElement(piece, 'liste', 1)).toEqual({ cibles: [...autres, cible('liste', 2)] });
});
