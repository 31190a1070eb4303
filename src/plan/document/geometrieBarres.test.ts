import { geometrieBarres } from './geometrieBarres';

/** "foot +height", "-" for a bar that hangs from the line of zero. */
const dessin = (...valeurs: readonly number[]) =>
  geometrieBarres(valeurs, 124, 3)
    .map(({ bas, hauteur, negatif }) => `${bas} ${negatif ? '-' : '+'}${hauteur}`)
    .join(', ');

test.each([
  [[-100, 50, 200], '0 -41, 41 +21, 41 +83'],
  [[0, 0, 0], '0 +3, 0 +3, 0 +3'],
  [[-5, -10], '62 -62, 0 -124'],
  [[1000, 1, NaN], '0 +124, 0 +3, 0 +3'],
  [[-1, 1000], '0 -3, 0 +124'],
  [[], ''],
])('the bars of %j', (valeurs, attendu) => {
  expect(dessin(...valeurs)).toBe(attendu);
});
