/*
 * Checks the corners of rows, the cutting of a list and the number of columns.
 */
import { coinsLigne, colonnesTuiles, decouperEnLignes } from './lignes';

test('a row that stands alone is the first and the last of its group', () => {
  expect(coinsLigne(0, 1)).toEqual({ haut: 'extreme', bas: 'extreme' });
  expect(coinsLigne(1, 3)).toEqual({ haut: 'coin', bas: 'coin' });
});

// 2.9 is truncated to 2, while 0 and NaN fall back to 1, so no item is lost.
test.each([
  [
    3,
    [
      [1, 2, 3],
      [4, 5],
    ],
  ],
  [2.9, [[1, 2], [3, 4], [5]]],
  [0, [[1], [2], [3], [4], [5]]],
  [NaN, [[1], [2], [3], [4], [5]]],
])('rows of %p', (parLigne, attendu) =>
  expect(decouperEnLignes([1, 2, 3, 4, 5], parLigne)).toEqual(attendu),
);

// A number asked for wins over the text size.
test.each([
  ['grand', undefined, 3],
  ['tres_grand', undefined, 2],
  ['tres_grand', 4.5, 4],
  ['normal', 0, 1],
])('columns at the text size "%s", %p asked for: %i', (taille, colonnes, attendu) =>
  expect(colonnesTuiles(taille, colonnes)).toBe(attendu),
);
