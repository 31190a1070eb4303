/*
 * Checks the size, colour and accessibility of the icons, and the way from a trade's id to its
 * icon.
 */
import { isHiddenFromAccessibility, render, screen } from '@testing-library/react-native';
import { Svg } from 'react-native-svg';
import { ContexteTheme, themePour } from '../theme/useTheme';
import * as Icones from './icones';
import { iconeDuModele } from './iconesMetier';

test('an icon takes the ink of the theme, and a given colour as it is', () => {
  const sombre = themePour('sombre', 'normal');
  render(
    <ContexteTheme value={sombre}>
      <Icones.Pain />
      <Icones.Poulet taille={48} couleur="#123456" />
    </ContexteTheme>,
  );
  // The drawings are found in the order they were rendered, so the bread comes first and shows the
  // default size of 24.
  const [pain, poulet] = screen.UNSAFE_getAllByType(Svg);
  expect(pain?.props).toMatchObject({ width: 24, height: 24, fill: sombre.c.ink });
  expect(poulet?.props).toMatchObject({ width: 48, height: 48, fill: '#123456' });
});

test('an icon is decoration until it is given a label, even an empty one', () => {
  render(<Icones.Pain />);
  expect(isHiddenFromAccessibility(screen.UNSAFE_getByType(Svg))).toBe(true);
  render(<Icones.Pain accessibilityLabel="" />);
  // An empty string is not `undefined`, so `accesImage` still gives the image role.
  expect(screen.getByRole('img')).toBeTruthy();
});

// "poulets_chair" is no key of `ICONE_METIER`; it has to pass through `DESSIN_METIER` first.
test.each([
  ['poulets_chair', Icones.Poulet],
  ['boulangerie', Icones.Pain],
  ['apiculture', Icones.Boutique],
])('the icon of %s', (modele, icone) => expect(iconeDuModele(modele)).toBe(icone));
