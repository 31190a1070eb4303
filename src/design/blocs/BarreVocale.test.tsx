/*
 * Checks the voice bar at rest and while recording, first with a network and then without, by
 * pressing its buttons and seeing which callbacks ran. A second table takes the microphone alone
 * through its four states.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BarreVocale } from './BarreVocale';
import { Micro } from './Micro';

const RESEAU = 'Pas de réseau : ton vocal est gardé';

test.each([
  ['idle', {}, ['Parler', 'Écrire ma réponse'], 'Touche le micro et parle'],
  [
    'recording',
    { enregistrement: true },
    ['Effacer le vocal', 'Envoyer'],
    "Je t'écoute. Touche Envoyer quand tu as fini.",
  ],
])('%s, with a network or without, every button works', (_, props, libelles, aide) => {
  // Each mock returns the label of the button it stands for, so the calls can be compared with a
  // list of labels.
  const actions = {
    onMicro: jest.fn(() => 'Parler'),
    onClavier: jest.fn(() => 'Écrire ma réponse'),
    onEffacer: jest.fn(() => 'Effacer le vocal'),
    onEnvoyer: jest.fn(() => 'Envoyer'),
  };
  // Lists results in the order of the keys above, not of the presses; a callback that was not
  // called adds nothing.
  const faits = () =>
    Object.values(actions).flatMap(({ mock }) => mock.results.map(({ value }) => value));
  render(<BarreVocale {...props} {...actions} />);
  expect(screen.queryByLabelText(RESEAU)).toBeNull();
  screen.rerender(<BarreVocale {...props} {...actions} horsReseau />);
  expect(screen.getByLabelText(RESEAU)).toBeTruthy();
  expect(screen.getByText(aide)).toBeTruthy();

  // A disabled or busy button would be left out here, and its label would then be missing from the
  // final comparison.
  const boutons = screen.getAllByRole('button', { disabled: false, busy: false });
  boutons.forEach((bouton) => fireEvent.press(bouton));
  expect(faits()).toEqual(libelles);
});

test.each([
  ['repos', { disabled: false, busy: false }, 1],
  ['horsReseau', { disabled: false, busy: false }, 1],
  // It says that it is at work, and a press stops it.
  ['enregistrement', { disabled: false, busy: true }, 1],
  ['desactive', { disabled: true, busy: false }, 0],
] as const)('the microphone, "%s": %j', (etat, acces, appels) => {
  const onPress = jest.fn();
  render(<Micro etat={etat} accessibilityLabel="Parler" onPress={onPress} />);
  // `getByRole` throws unless the disabled and busy states match too, so this line checks them
  // before it presses.
  fireEvent.press(screen.getByRole('button', { name: 'Parler', ...acces }));
  expect(onPress).toHaveBeenCalledTimes(appels);
});
