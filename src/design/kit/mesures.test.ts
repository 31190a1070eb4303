/*
 * Shrinks a style of the real theme from 1.4 to 1.2, and expects the very same object when nothing
 * exceeds the cap.
 */
import { creerTheme } from '../theme/theme';
import { plafonnerTexte } from './mesures';

test('a label that cannot grow is taken back down to its cap', () => {
  const { mini } = creerTheme('clair', 'tres_grand').texte;
  expect(plafonnerTexte(mini, 1.4, 1.2)).toEqual({ ...mini, fontSize: 15, lineHeight: 21 });
  expect(plafonnerTexte(mini, 1.2, 1.2)).toBe(mini);
});
