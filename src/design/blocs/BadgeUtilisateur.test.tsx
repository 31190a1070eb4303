/*
 * Renders the signed-in badge for each row and checks its accessible name and its check icon.
 */
import { render, screen } from '@testing-library/react-native';
import * as Icones from '../icones/icones';
import { BadgeUtilisateur, type BadgeUtilisateurProps } from './BadgeUtilisateur';

// The check needs both a name and a disc no smaller than the theme's M: 'S' loses it despite the
// name, 'L' because the blank name counts as a guest.
test.each<[BadgeUtilisateurProps, string, boolean]>([
  [{ nom: 'Amina Kabila' }, 'Moi, Amina Kabila', true],
  [{ nom: 'Amina', taille: 56 }, 'Moi, Amina', true],
  [{ nom: 'Amina', taille: 'S' }, 'Moi, Amina', false],
  [{ nom: '  ', taille: 'L' }, 'Moi, invité', false],
  [{ nom: null }, 'Moi, invité', false],
])('%j, signed in, is read "%s" (with a check: %s)', (props, libelle, coche) => {
  render(<BadgeUtilisateur {...props} connecte />);
  expect(screen.getByRole('img')).toHaveAccessibleName(libelle);
  expect(screen.UNSAFE_queryAllByType(Icones.Coche)).toHaveLength(coche ? 1 : 0);
});
