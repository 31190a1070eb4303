/*
 * Checks that the choice components expose their role, label and state, and that they report
 * presses. The first test runs through a table of role, element and expected state; the second
 * follows the values that `Segmente` hands back.
 */
import { fireEvent, render, screen, within } from '@testing-library/react-native';
import { Option } from './Option';
import { Puce } from './Puce';
import { PuceChoix } from './PuceChoix';
import { Segmente } from './Segmente';

/**
 * Shared by the rows of the table, so it has to be cleared before each test for the count of one
 * call to hold.
 */
const onPress = jest.fn();
beforeEach(() => onPress.mockClear());

test.each([
  ['radio', () => <Option libelle="Oui" choisi onPress={onPress} />, { checked: true }],
  ['radio', () => <Option libelle="Oui" onPress={onPress} />, { checked: false }],
  ['checkbox', () => <Option libelle="Oui" multiple choisi onPress={onPress} />, { checked: true }],
  ['radio', () => <PuceChoix libelle="Oui" actif onPress={onPress} />, { checked: true }],
  ['radio', () => <PuceChoix libelle="Oui" onPress={onPress} />, { checked: false }],
  ['button', () => <Puce titre="Oui" actif onPress={onPress} />, { selected: true }],
  ['button', () => <Puce titre="Oui" onPress={onPress} />, { selected: false }],
] as const)('a choice is a %s with its label and its state', (role, choix, etat) => {
  render(choix());
  // The query is itself an assertion: `getByRole` throws unless exactly one element has this role,
  // name and state.
  fireEvent.press(screen.getByRole(role, { name: 'Oui', ...etat }));
  expect(onPress).toHaveBeenCalledTimes(1);
});

test('each touch gives the value of its segment, that of the chosen one too', () => {
  const onChoisir = jest.fn();
  const segmente = (valeur?: string) => (
    <Segmente
      libelle="Monnaie"
      options={[
        { valeur: 'usd', libelle: 'Dollars' },
        { valeur: 'cdf', libelle: 'Francs' },
      ]}
      {...{ valeur, onChoisir }}
    />
  );
  render(segmente('cdf'));
  const groupe = within(screen.getByLabelText('Monnaie'));
  // The mock changes no prop, so "cdf" stays chosen through both presses.
  fireEvent.press(groupe.getByRole('radio', { name: 'Francs', checked: true }));
  fireEvent.press(groupe.getByRole('radio', { name: 'Dollars', checked: false }));
  expect(onChoisir.mock.calls).toEqual([['cdf'], ['usd']]);
  // Without a value nothing may be checked; `queryByRole` gives null where `getByRole` would
  // throw.
  screen.rerender(segmente());
  expect(groupe.queryByRole('radio', { checked: true })).toBeNull();
});
