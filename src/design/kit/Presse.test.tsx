/*
 * Tests the press behaviour of `Presse` through a `Bouton`: the shrinking, its version with
 * reduced motion, and the disabled and busy states. Real animations run on fake timers, so each
 * test moves the clock by hand and reads the scale at that moment.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet } from 'react-native';
import { Bouton } from './Bouton';

// Under test react-native ends every animation at once. Here they take their time.
jest.mock('react-native/Libraries/Animated/AnimatedMock', () =>
  jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation'),
);
// Keeps the animation in JavaScript, where the fake timers drive it and its value can be read.
jest.mock('../../platform/animation', () => ({ PILOTE_NATIF: false }));
/**
 * Jest lifts `jest.mock` above the other code and lets its factory use outside variables only if
 * their names begin with `mock`. The hook reads it at each render, so a test can set it first.
 */
let mockReduit = false;
jest.mock('./mouvementReduit', () => ({ useMouvementReduit: () => mockReduit }));

const onPress = jest.fn();
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockReduit = false;
});

const bouton = () => screen.getByRole('button', { name: 'Partager' });
/**
 * `act` lets React apply the updates that the timers cause before the test goes on.
 */
const attendre = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * The style holds an animated node, not a number; `__getValue` reads where it stands now.
 */
function echelle(): number {
  const { transform } = StyleSheet.flatten(screen.UNSAFE_getByType(Animated.View).props.style);
  return transform[0].scale.__getValue();
}

test('a button shrinks under the finger, and comes back', () => {
  render(<Bouton titre="Partager" onPress={onPress} />);
  fireEvent(bouton(), 'pressIn');
  attendre(20);
  expect(echelle()).toBeLessThan(1);
  // After 20 ms the scale lies strictly between 0.97 and 1, which proves that it moves gradually
  // and does not jump.
  expect(echelle()).toBeGreaterThan(0.97);
  attendre(200);
  expect(echelle()).toBe(0.97);
  fireEvent(bouton(), 'pressOut');
  attendre(200);
  expect(echelle()).toBe(1);
});

test('with reduced motion it does both at once', () => {
  mockReduit = true;
  render(<Bouton titre="Partager" onPress={onPress} />);
  fireEvent(bouton(), 'pressIn');
  // No time has passed here: a duration of 0 must reach its end within the event.
  expect(echelle()).toBe(0.97);
  fireEvent(bouton(), 'pressOut');
  expect(echelle()).toBe(1);
});

// Both states block the press, but only the disabled one fades to 0.4. A busy button is not
// reported as disabled.
test.each([
  ['disabled', { desactive: true }, { disabled: true, busy: false }, 0.4],
  ['busy', { chargement: true }, { disabled: false, busy: true }, undefined],
])('a %s button says so and does nothing', (_, props, etat, opacity) => {
  render(<Bouton titre="Partager" onPress={onPress} {...props} />);
  expect(screen.getByRole('button', { name: 'Partager', ...etat })).toBe(bouton());
  fireEvent(bouton(), 'pressIn');
  fireEvent.press(bouton());
  attendre(200);
  expect(onPress).not.toHaveBeenCalled();
  // `pressIn` was sent as well, so this proves that a blocked button does not shrink either.
  expect(echelle()).toBe(1);
  expect(StyleSheet.flatten(screen.UNSAFE_getByType(Animated.View).props.style).opacity).toBe(
    opacity,
  );
});
