/*
 * Pins how a typed rate is read and which rates need confirming: `2.800` has a thousands mark,
 * `2800.5` a decimal, and 400 nines overflow to Infinity, hence null.
 */
import { tauxEtonnant, tauxSaisi } from './tauxSaisi';

test.each([
  ['2800', 2800],
  [' 2\u202f800 ', 2800],
  ['2.800', 2800],
  ['2,800', 2800],
  ['2800.5', 2800.5],
  ['', null],
  ['0', null],
  ['2800,5', null],
  ['1e9', null],
  ['0x10', null],
  ['Infinity', null],
  ['-2800', null],
  ['9'.repeat(400), null],
])('the rate %j is %j', (texte, taux) => expect(tauxSaisi(texte)).toBe(taux));

test.each([
  [280, true],
  [2250, false],
  [4100, false],
  [28_000, true],
])('the rate %j is asked about: %s', (taux, etonne) => expect(tauxEtonnant(taux)).toBe(etonne));
