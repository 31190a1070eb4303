/*
 * Presses the back button with a mocked router and place, and compares the calls that reach `back`
 * and `replace`.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { BoutonRetour } from './BoutonRetour';

/**
 * The `mock` prefix lets the factories that Jest hoists name this variable, which is read only
 * once `useRouter` is called.
 */
const mockNavigation = { canGoBack: jest.fn(), back: jest.fn(), replace: jest.fn() };
jest.mock('expo-router', () => ({
  useRouter: () => mockNavigation,
}));
jest.mock('../../core/navigation/useLieu', () => ({
  useLieu: () => () => ['(onglets)', 'moi', 'reglages/voix'],
}));
beforeEach(() => jest.clearAllMocks());

function reculer(historique: boolean, onPress?: () => void) {
  mockNavigation.canGoBack.mockReturnValue(historique);
  render(<BoutonRetour accessibilityLabel="Retour" onPress={onPress} />);
  fireEvent.press(screen.getByRole('button', { name: 'Retour' }));
  // One entry per call, each a list of arguments: `[[[]], []]` is one `back()` without arguments
  // and no `replace`.
  return [mockNavigation.back.mock.calls, mockNavigation.replace.mock.calls];
}

test('it goes back, or to the tab of its screen when the app was opened there', () => {
  expect(reculer(true)).toEqual([[[]], []]);
  jest.clearAllMocks();
  expect(reculer(false)).toEqual([[], [['/(onglets)/moi']]]);
});

test('an action of its own takes the place of going back', () => {
  const onPress = jest.fn();
  expect(reculer(true, onPress)).toEqual([[], []]);
  expect(onPress).toHaveBeenCalledTimes(1);
});
