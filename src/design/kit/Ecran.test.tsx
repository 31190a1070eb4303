/*
 * Renders a screen with fixed insets and reads back the styles it ends up with: which part leaves
 * room for the phone's bottom edge, and which ink the buttons get. The expected paddings are
 * written as the theme's own space plus the 16 of the bottom inset, so a failure shows which of
 * the two is wrong.
 */
import { act, render, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, ScrollView, StyleSheet, Text, type ViewStyle } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { themePour } from '../theme/useTheme';
import { Bouton, couleursBouton } from './Bouton';
import { ContexteHeros } from './ContexteHeros';
import { ContexteOnglets, Ecran, type EcranProps } from './Ecran';

function dessiner(props: EcranProps = {}, surLaBarre = false) {
  render(
    <SafeAreaInsetsContext value={{ top: 24, bottom: 16, left: 0, right: 0 }}>
      <ContexteOnglets value={surLaBarre}>
        <Ecran {...props} />
      </ContexteOnglets>
    </SafeAreaInsetsContext>,
  );
}
/**
 * `screen` follows the last render, so a second `dessiner` in the same test changes what is
 * measured here.
 */
const colonne = (): ViewStyle =>
  StyleSheet.flatten(screen.UNSAFE_getByType(ScrollView).props.contentContainerStyle);
const clavier = (nom: 'keyboardDidShow' | 'keyboardDidHide') =>
  act(() => DeviceEventEmitter.emit(nom, { endCoordinates: {} }));

test('the column keeps clear of the bottom edge, unless the tab bar or the keyboard does', () => {
  dessiner({}, true);
  expect(colonne().paddingBottom).toBe(32);
  dessiner();
  expect(colonne().paddingBottom).toBe(32 + 16);
  clavier('keyboardDidShow');
  expect(colonne().paddingBottom).toBe(32);
  clavier('keyboardDidHide');
  expect(colonne().paddingBottom).toBe(32 + 16);
});

test('with a footer, it is the footer that does', () => {
  dessiner({ pied: <Text testID="pied" /> });
  expect(colonne().paddingBottom).toBe(32);
  // Two steps up from the text stands the View that pads the footer. Another wrapper round `pied`
  // would make this land elsewhere.
  const pied = screen.getByTestId('pied').parent?.parent;
  expect(StyleSheet.flatten(pied?.props.style).paddingBottom).toBe(22 + 16);
});

test('on a hero screen, buttons take their colours for a green ground', () => {
  const theme = themePour('clair', 'normal');
  const encre = (titre: string) => StyleSheet.flatten(screen.getByText(titre).props.style).color;
  const contenu = (
    <>
      <Bouton titre="Continuer" />
      <ContexteHeros value={false}>
        <Bouton titre="Dans une carte" />
      </ContexteHeros>
    </>
  );
  // The inner context wins over the one the screen sets: a button in a card keeps its ordinary
  // ink.
  dessiner({ fond: 'heros', children: contenu });
  expect(encre('Continuer')).toBe(couleursBouton(theme, 'principal', true).encre);
  expect(encre('Dans une carte')).toBe(couleursBouton(theme, 'principal').encre);
});
