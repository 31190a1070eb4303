/*
 * Presses both options of a `SelecteurLangue` and compares the full list of calls.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { SelecteurLangue } from './SelecteurLangue';

test('each touch gives its language, that of the chosen one too', () => {
  const onChange = jest.fn();
  const options = [
    { id: 'fr', libelle: 'Français' },
    { id: 'ln', libelle: 'Lingála' },
  ];
  render(
    <SelecteurLangue
      accessibilityLabel="Langue"
      options={options}
      valeur="ln"
      onChange={onChange}
    />,
  );
  const groupe = within(screen.getByLabelText('Langue'));
  // `valeur` stays "ln" throughout, as nothing feeds the choice back. The chosen option is pressed
  // first, and must call like the other one.
  fireEvent.press(groupe.getByRole('radio', { name: 'Lingála', checked: true }));
  fireEvent.press(groupe.getByRole('radio', { name: 'Français', checked: false }));
  expect(onChange.mock.calls).toEqual([['ln'], ['fr']]);
});
