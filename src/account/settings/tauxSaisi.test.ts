import { tauxSaisi } from './tauxSaisi';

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
