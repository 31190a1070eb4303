/*
 * Checks the ink of the two title variants, on the page and on a hero block, and the limit on how
 * far titles grow.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { themePour } from '../theme/useTheme';
import { ContexteHeros } from './ContexteHeros';
import { TexteTitre } from './TexteTitre';

/**
 * No theme is provided around the component below, so its default theme must have these same
 * colours.
 */
const { c } = themePour('clair', 'normal');

test.each([
  ['titreEcran', false, c.ink],
  ['titreSection', false, c.muted],
  ['titreEcran', true, c.surHeros],
  ['titreSection', true, c.surHeros2],
] as const)('the colour of "%s" (on a hero block: %s)', (variante, surHeros, couleur) => {
  render(
    <ContexteHeros value={surHeros}>
      <TexteTitre variante={variante}>Mon plan</TexteTitre>
    </ContexteHeros>,
  );
  // The limit is read from the rendered text, so it must pass through both `TexteTitre` and
  // `Texte`.
  const { style, maxFontSizeMultiplier } = screen.getByText('Mon plan').props;
  expect(StyleSheet.flatten(style).color).toBe(couleur);
  expect(maxFontSizeMultiplier).toBe(1.2);
});
