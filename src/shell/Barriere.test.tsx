/*
 * Draws two barriers side by side, one around a screen that throws, to show that the other goes on
 * and that a retry brings the first back.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Barriere } from './Barriere';

test('a screen that cannot be drawn says so, alone, until it is tried again', () => {
  // React and the report both write to the console; the spy keeps that quiet and records it for
  // the check below.
  const entendre = jest.spyOn(console, 'error').mockImplementation(() => {});
  let casse = true;
  const Ecran = () => {
    if (casse) throw new TypeError('x is undefined');
    return <Text>Ton projet</Text>;
  };
  render(
    <>
      <Barriere repli={(reessayer) => <Text onPress={reessayer}>Cette page ne s’ouvre pas.</Text>}>
        <Ecran />
      </Barriere>
      <Barriere repli={() => null}>
        <Text>Accueil</Text>
      </Barriere>
    </>,
  );
  expect(screen.getByText('Accueil')).toBeTruthy();
  expect(entendre.mock.calls.join()).toContain('Erreur inattendue : TypeError\nx is undefined');

  // The cause must be gone before the press, because the retry draws the screen again at once.
  casse = false;
  fireEvent.press(screen.getByText('Cette page ne s’ouvre pas.'));
  expect(screen.getByText('Ton projet')).toBeTruthy();
});
