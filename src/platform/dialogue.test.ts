/*
 * Checks the phone's dialog by replacing `Alert.alert` for one call at a time, each replacement
 * answering through a callback it was handed.
 */
import { Alert } from 'react-native';
import { demander } from './dialogue';

const BOUTONS = [
  { cle: 'non', texte: 'Non, je garde', style: 'annuler' },
  { cle: 'oui', texte: 'Oui, effacer', style: 'danger' },
] as const;

test('the phone’s dialog gives back the button pressed, and leaving it is the cancel button', async () => {
  const alerte = jest.spyOn(Alert, 'alert');

  alerte.mockImplementationOnce((_titre, _texte, boutons) => boutons?.[1]?.onPress?.());
  expect(await demander('Vraiment ?', '', BOUTONS)).toBe('oui');

  // Leaving carries no key, so "non" has to come from the button styled "annuler".
  alerte.mockImplementationOnce((_titre, _texte, _boutons, options) => options?.onDismiss?.());
  expect(await demander('Vraiment ?', '', BOUTONS)).toBe('non');
});
