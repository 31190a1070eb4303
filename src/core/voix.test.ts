/*
 * Plays the phone's part by hand: the tests call the handlers that `lire` gave to `Speech.speak`,
 * and move a fake clock past the ten seconds of patience.
 */
import * as Speech from 'expo-speech';
import { lire, taire } from './voix';

const LENTE = { langue: 'fr', vitesse: 'lente' };
const finir = jest.fn();
const dire = (nom: 'onStart' | 'onDone') => jest.mocked(Speech.speak).mock.lastCall?.[1]?.[nom]?.();

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => {
  // The reading under way outlives a test, as the module holds it. It is ended while the fake
  // clock still owns its timer.
  taire();
  jest.useRealTimers();
});

test('a phone that reads nothing is not told to stop: its voice would start for that', () => {
  taire();
  lire('Combien de pains ?', LENTE);
  dire('onStart');
  dire('onDone');
  taire();
  expect(Speech.stop).not.toHaveBeenCalled();
});

test('a reading that has not started after ten seconds is given up, also when its voice comes later', () => {
  lire('Combien de pains ?', LENTE, finir);
  jest.advanceTimersByTime(9999);
  expect(finir).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1);
  expect(finir.mock.calls).toEqual([[false]]);
  dire('onStart');
  // Once when patience ran out, and again when the voice started after all.
  expect(Speech.stop).toHaveBeenCalledTimes(2);
});

test('one that has started is heard to its end, or until another takes its place', () => {
  lire('Combien de pains ?', LENTE, finir);
  dire('onStart');
  jest.advanceTimersByTime(60_000);
  expect(finir).not.toHaveBeenCalled();
  lire('À quel prix ?', LENTE);
  expect(finir.mock.calls).toEqual([[true]]);
  expect(Speech.stop).toHaveBeenCalledTimes(1);
});
