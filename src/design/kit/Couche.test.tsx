/*
 * Takes one layer from hidden to shown and back, and counts the calls that close the keyboard.
 */
import { render, screen } from '@testing-library/react-native';
import { Keyboard } from 'react-native';
import { Couche } from './Couche';

test('a layer that is hidden closes the keyboard, not one that is drawn unseen while she types', () => {
  const fermer = jest.spyOn(Keyboard, 'dismiss');
  // The layer's state starts out as false, so being told false again changes nothing.
  render(<Couche montree={false}>{null}</Couche>);
  screen.rerender(<Couche montree>{null}</Couche>);
  expect(fermer).not.toHaveBeenCalled();
  screen.rerender(<Couche montree={false}>{null}</Couche>);
  expect(fermer).toHaveBeenCalledTimes(1);
});
