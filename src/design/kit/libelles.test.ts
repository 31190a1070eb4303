/*
 * Checks the three label functions at their edges, such as bad numbers, rounding and plurals.
 */
import { formaterDuree, libelleBadgeChiffre, libelleOnglet } from './libelles';

// 59.5 is rounded before it is split, hence '1:00' and not '0:60'.
test.each([
  [-3, '0:00'],
  [NaN, '0:00'],
  [59.5, '1:00'],
  [65, '1:05'],
  [3600, '60:00'],
])('%p seconds: %s', (secondes, attendu) => expect(formaterDuree(secondes)).toBe(attendu));

// 9.9 is truncated to 9 before the comparison with the maximum.
test.each([
  [undefined, undefined],
  [0.5, undefined],
  [1.9, '1'],
  [9, '9'],
  [9.9, '9'],
  [10, '9+'],
])('a badge for %p: %p', (nombre, attendu) => expect(libelleBadgeChiffre(nombre)).toBe(attendu));

test.each([
  [0, 'Alertes'],
  [1, 'Alertes, 1 non lu'],
  [12, 'Alertes, 12 non lus'],
])('a tab with %i unread: %s', (nonLus, attendu) =>
  expect(libelleOnglet('Alertes', nonLus)).toBe(attendu),
);
