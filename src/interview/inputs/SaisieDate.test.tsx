/*
 * Types into the three boxes of the date and checks when it can be validated, by the button and by
 * the keyboard's last key.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { SaisieDate } from './SaisieDate';

/**
 * Shared by both tests, hence the checks on the last call.
 */
const onValider = jest.fn();
const ecrire = (libelle: string, texte: string) =>
  fireEvent.changeText(screen.getByLabelText(libelle), texte);
const valider = () => screen.getByRole('button', { name: 'Valider' });

// 31 April does not exist, but nothing is said until the year is there. Correcting the day to 30
// clears the alert, and month "4" comes out padded as `04`.
test('a date that the calendar does not know is told, and cannot be validated', () => {
  render(<SaisieDate valeur={undefined} onValider={onValider} />);
  ecrire('Jour', '31');
  ecrire('Mois', '4');
  expect(screen.queryByRole('alert')).toBeNull();
  ecrire('Année', '2026');
  expect(screen.getByRole('alert')).toBeTruthy();
  expect(valider()).toBeDisabled();
  // The keyboard does not go through the disabled button, so the handler itself must refuse.
  fireEvent(screen.getByLabelText('Année'), 'submitEditing');
  expect(onValider).not.toHaveBeenCalled();

  ecrire('Jour', '30');
  expect(screen.queryByRole('alert')).toBeNull();
  fireEvent.press(valider());
  expect(onValider).toHaveBeenLastCalledWith('2026-04-30');
});

test('the last key of the keyboard hands back the stored date', () => {
  render(<SaisieDate valeur="2000-02-29" onValider={onValider} />);
  fireEvent(screen.getByLabelText('Année'), 'submitEditing');
  expect(onValider).toHaveBeenLastCalledWith('2000-02-29');
});
