/*
 * Checks how typed figures are read, written back and stepped by the buttons.
 */
import { ecrireChiffre, lireChiffre, unPas } from './chiffre';

// Three digits after a lone separator mean thousands, except behind a 0 or a longer group:
// "-2,800" is -2800, "0,125" a fraction. Four hundred nines overflow to Infinity, hence null.
test.each([
  ['12,5', 12.5],
  ['1 000', 1000],
  ['1\u202f000,5', 1000.5],
  ['5,', 5],
  [',5', 0.5],
  ['-40', -40],
  ['150.000', 150_000],
  ['1.500.000', 1_500_000],
  ['1,500,000', 1_500_000],
  ['1.000,5', 1000.5],
  ['-2,800', -2800],
  ['0,125', 0.125],
  ['2800.125', 2800.125],
  ['1.500.00', null],
  ['1,5,3', null],
  ['1e3', null],
  ['12 FC', null],
  ['9'.repeat(400), null],
  ['-', null],
  ['  ', null],
])('"%s" is %j', (tape, nombre) => {
  expect(lireChiffre(tape)).toBe(nombre);
});

// 1.125 gains a zero, or it would read back as 1125.
test.each([
  [10_000 / 2800, '3.5714285714285716'],
  [1.125, '1.1250'],
  [0.125, '0.125'],
  [1.5e-7, '0.00000015'],
  [-2e-7, '-0.0000002'],
  [1.25e21, `125${'0'.repeat(19)}`],
  [0, '0'],
])('%d is written %s, and reads back the same', (nombre, ecrit) => {
  expect(ecrireChiffre(nombre)).toBe(ecrit);
  expect(lireChiffre(ecrit)).toBe(nombre);
});

// The step depends on the starting figure, so up does not undo down: 200 goes to 150, then 155.
test.each([
  // A figure, one step down, one step up.
  [0, -1, 1],
  [0.5, 0.45, 0.55],
  [0.95, 0.9, 1],
  [1, 0, 2],
  [20, 15, 25],
  [199, 194, 204],
  [200, 150, 250],
  [2000, 1500, 2500],
  [20_000, 15_000, 25_000],
  [-300, -350, -250],
])('from %d the buttons lead to %d and %d', (nombre, moins, plus) => {
  expect([unPas(nombre, -1), unPas(nombre, 1)]).toEqual([moins, plus]);
});
