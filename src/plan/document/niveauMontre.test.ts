/*
 * Levels above the plan's own, or unreadable, fall back to the plan's level.
 */
import { niveauMontre } from './niveauMontre';

test.each([
  [undefined, 3, 3],
  ['1', 3, 1],
  ['4', 2, 2],
  ['0', 2, 2],
  ['deux', 4, 4],
] as const)('asked for level %p, a level-%i project shows %i', (demande, niveau, montre) => {
  expect(niveauMontre(demande, niveau)).toBe(montre);
});
