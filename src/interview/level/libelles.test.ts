/*
 * Pins the exact sentences given to screen readers for a level card and for the bar of levels.
 */
import { libelleBarreNiveaux } from './BarreNiveaux';
import { libelleCarteNiveau } from './CarteNiveau';

test('the screen reader hears all that a card shows', () => {
  expect([libelleCarteNiveau(2, true), libelleCarteNiveau(1, false)]).toEqual([
    'Niveau 2, moyen. Ton projet avec les chiffres qui comptent. De 5 000 à 50 000 $ · Environ 30 minutes. Conseillé.',
    'Niveau 1, de base. Une fiche claire de ton projet. Moins de 5 000 $ · Environ 15 minutes.',
  ]);
});

// The shares go by level from the first, so level 2 reads the second one. Percentages are rounded
// down: 0.999 gives 99 %, and a level is named as finished at 1, not before.
test.each<[readonly number[], string]>([
  [[1, 0.4, 0, 0], 'Plan moyen, 40 % fait. Niveau de base terminé.'],
  [[1, 1, 1, 0], 'Plan moyen, 100 % fait. Niveaux de base, moyen terminés.'],
  [[0.5, 0.999, 0, 0], 'Plan moyen, 99 % fait.'],
])('the levels, answered at %j', (avancement, libelle) => {
  expect(libelleBarreNiveaux(2, avancement)).toBe(libelle);
});
