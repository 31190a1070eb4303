/*
 * Runs the helpers on one set of answers whose references stand both alone and in rows of a list.
 */
import type { Reponses } from '../engine/formulas/reponses';
import { piecesNommees, sansReferences } from './references';

/**
 * Plain 'a' is no reference, and list elements outside a row's fields are left alone.
 */
const REPONSES: Reponses = {
  q_local: 'piece:a',
  q_logo: 'piece:b',
  q_nom: 'a',
  q_garanties: [{ bien: 'moto', photo: 'piece:a' }, { photo: 'piece:c' }, 'piece:a', ['piece:a']],
};

test('the answers forget a document that is gone, and nothing else', () => {
  expect([...piecesNommees(REPONSES)]).toEqual(['a', 'b', 'c']);
  expect(sansReferences(REPONSES, ['a', 'c'])).toEqual({
    q_logo: 'piece:b',
    q_nom: 'a',
    q_garanties: [{ bien: 'moto' }, {}, 'piece:a', ['piece:a']],
  });
  expect(sansReferences(REPONSES, ['x'])).toBeNull();
});
