/*
 * Checks that unknown stored values fall back on defaults, and that text sizes are scaled and
 * rounded field by field.
 */
import {
  apparenceValide,
  facteurTexte,
  mettreALEchelle,
  tailleEchelonnee,
  tauxVoix,
  vitesseValide,
} from './reglages';

test('unknown settings fall back on the usual ones', () => {
  // "constructor" exists on every plain object, so a direct lookup in the table would find a
  // function instead of falling back.
  expect(['tres_grand', 'constructor', '', undefined].map(facteurTexte)).toEqual([1.4, 1, 1, 1]);
  expect(['lente', 'rapide', 2].map(vitesseValide)).toEqual(['lente', 'normale', 'normale']);
  expect(['lente', 'toString'].map(tauxVoix)).toEqual([0.75, 0.95]);
  expect(['sombre', 'bleu', null].map(apparenceValide)).toEqual([
    'sombre',
    'telephone',
    'telephone',
  ]);
});

// 14 × 1.2 is 16.8, rounded to 17; a size of 0 is raised to 1.
test.each([
  [1.2, [11, 14, 15, 17], [13, 17, 18, 20]],
  [1.4, [0, 11, 12, 13], [1, 15, 17, 18]],
])('text at %d times its size', (facteur, tailles, attendues) =>
  expect(tailles.map((taille) => mettreALEchelle(taille, facteur))).toEqual(attendues),
);

test('only the named fields of a style grow', () => {
  const style = { fontSize: 14, lineHeight: 20, letterSpacing: 2 };
  expect(tailleEchelonnee(style, ['fontSize', 'lineHeight'], 1.2)).toEqual({
    fontSize: 17,
    lineHeight: 24,
    letterSpacing: 2,
  });
});
