/*
 * Checks that both kinds of text field close the keyboard when they are removed while focused, and
 * only then.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { ChampBorde } from '../blocs/ChampBorde';
import { ChampFeuille } from '../blocs/ChampFeuille';

// Brings back the real input, so that a focus event changes what `isFocused` answers.
jest.mock('react-native/Libraries/Components/TextInput/TextInput', () =>
  jest.requireActual('react-native/Libraries/Components/TextInput/TextInput'),
);

test.each([ChampBorde, ChampFeuille])('a field that goes closes its own keyboard: %p', (Champ) => {
  const fermer = jest.spyOn(Keyboard, 'dismiss').mockReset();
  // Keyed by name, so taking "a" out unmounts that very field and does not shift the others.
  const champs = (...noms: readonly string[]) =>
    noms.map((nom) => <Champ key={nom} aria-label={nom} />);
  render(<>{champs('a', 'b', 'c')}</>);
  fireEvent(screen.getByLabelText('a'), 'focus');
  screen.rerender(<>{champs('a', 'b')}</>);
  // "c" has gone without having the focus, so the keyboard must stay.
  expect(fermer).not.toHaveBeenCalled();
  screen.rerender(<>{champs('b')}</>);
  expect(fermer).toHaveBeenCalledTimes(1);
});
