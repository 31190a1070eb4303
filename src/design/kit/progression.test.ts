/*
 * Checks that odd counts are brought into range, and that flags and screen-reader values agree.
 */
import { friseAvecNoms, segmentsProgression, valeurProgression } from './progression';

test.each([
  [3.7, 6.2, 3, 6],
  [9, 4, 4, 4],
  [-1, 4, 0, 4],
  [NaN, 4, 0, 4],
  [2, -3, 0, 0],
  [2, undefined, 0, 0],
])('%p done out of %p: %i of %i segments', (faits, total, now, max) => {
  expect(valeurProgression(faits, total)).toEqual({ min: 0, max, now });
  const segments = segmentsProgression(faits, total);
  expect(segments).toHaveLength(max);
  // With nothing done `lastIndexOf` gives -1, which is still `now - 1`.
  expect(segments.lastIndexOf(true)).toBe(now - 1);
});

test('names stand under a frieze of 1 to 4 parts', () => {
  expect([0, 1, 4, 5].filter(friseAvecNoms)).toEqual([1, 4]);
});
