/*
 * Checks where a column 300 high scrolls for parts inside, beyond or larger than it.
 */
import { ouDefiler } from './ouDefiler';

// The results include a gap of 8: 500 + 100 + 8 - 300 = 308.
test.each([
  ['in view', 100, [150, 100], 100],
  ['below', 100, [500, 100], 308],
  ['half below', 100, [350, 100], 158],
  ['above', 900, [150, 100], 142],
  ['half above', 200, [150, 100], 142],
  ['the first of all', 900, [4, 100], 0],
  ['too large, and below', 100, [500, 700], 500],
  ['too large, and being read', 600, [500, 700], 600],
] as const)('a part that is %s: from %d, %j leads to %d', (_cas, position, [haut, taille], y) => {
  expect(ouDefiler({ position, hauteur: 300 }, { haut, taille })).toBe(y);
});
