/*
 * Runs the orb's animation on fake timers and reads the scale of its rings at chosen moments. This
 * needs the real `Animated` implementation, driven from JavaScript, so that advancing the clock
 * moves the values.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';
import { OrbeMicro } from './OrbeMicro';

// Under test react-native ends every animation at once. Here they take their time.
jest.mock('react-native/Libraries/Animated/AnimatedMock', () =>
  jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation'),
);
jest.mock('../../platform/animation', () => ({ PILOTE_NATIF: false }));
/**
 * Read at each render, so a test can change it between two renders. Jest lets a mock factory use
 * an outer variable only when its name starts with "mock".
 */
let mockReduit = false;
jest.mock('../kit/mouvementReduit', () => ({ useMouvementReduit: () => mockReduit }));
beforeEach(() => {
  jest.useFakeTimers();
  mockReduit = false;
});

const attendre = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/** Which rings stand out from under the disc. */
const etendus = () =>
  screen.UNSAFE_queryAllByType(Animated.View).map(({ props }) => {
    const { transform } = StyleSheet.flatten(props.style);
    // A ring at rest has a scale of exactly 1 and lies under the disc, so it counts as not spread.
    return transform[0].scale.__getValue() > 1;
  });

test('two rings spread in turn, the second one after a wait of its own', () => {
  render(<OrbeMicro />);
  attendre(500);
  expect(etendus()).toEqual([true, false]);
  attendre(1000);
  expect(etendus()).toEqual([true, true]);
  // At 3500 ms the second ring is waiting again: its delay comes back at every turn, not only at
  // the start.
  attendre(2000);
  expect(etendus()).toEqual([true, false]);
  attendre(1000);
  expect(etendus()).toEqual([true, true]);
});

test('with reduced motion there is one halo, and it stands still', () => {
  render(<OrbeMicro />);
  // The rings are already moving when the setting changes, so the empty timer count below shows
  // that unmounting them stopped their loops.
  mockReduit = true;
  screen.rerender(<OrbeMicro />);
  attendre(100);
  expect(jest.getTimerCount()).toBe(0);
  expect(etendus()).toEqual([]);
  // Only the halo sets an opacity, which tells it from the disc and the frame.
  const halos = screen
    .UNSAFE_getAllByType(View)
    .map(({ props }): ViewStyle | undefined => StyleSheet.flatten(props.style))
    .filter((style) => style?.opacity !== undefined);
  expect(halos).toEqual([
    expect.objectContaining({ opacity: 0.18, transform: [{ scale: 4 / 3 }] }),
  ]);
});
