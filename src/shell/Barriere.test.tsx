import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Barriere } from './Barriere';

test('a screen that cannot be drawn says so, alone, and its error is heard', () => {
  const entendre = jest.spyOn(console, 'error').mockImplementation(() => {});
  const Casse = (): never => {
    throw new TypeError('x is undefined');
  };
  render(
    <>
      <Barriere repli={<Text>Cette page ne s’ouvre pas.</Text>}>
        <Casse />
      </Barriere>
      <Barriere repli={null}>
        <Text>Accueil</Text>
      </Barriere>
    </>,
  );
  expect(screen.getByText('Cette page ne s’ouvre pas.')).toBeTruthy();
  expect(screen.getByText('Accueil')).toBeTruthy();
  expect(entendre.mock.calls.join()).toContain('Erreur inattendue : TypeError\nx is undefined');
});
