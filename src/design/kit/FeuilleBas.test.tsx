/*
 * Drives one bottom sheet through opening, closing and interruption on a fake clock. After each
 * step it compares three things that must agree: whether the content is drawn, how many sheets are
 * counted as open, and how often `onFerme` was called. Each test starts from a closed sheet that
 * is already mounted, so `mettre` makes the same instance change state. The last tests cover the
 * touch guard, the count by itself and the bottom padding.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';
import { DeviceEventEmitter, Keyboard, Modal, StyleSheet, Text } from 'react-native';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';
import { Defilement } from './Defilement';
import { FeuilleBas, type FeuilleBasProps } from './FeuilleBas';
import { feuilleOuverte, nombreFeuillesOuvertes, useUneFeuilleOuverte } from './feuillesOuvertes';
import { PareDoubleTouche } from './PareDoubleTouche';

// Under test react-native ends every animation at once. Here they take their time.
jest.mock('react-native/Libraries/Animated/AnimatedMock', () =>
  jest.requireActual('react-native/Libraries/Animated/AnimatedImplementation'),
);
jest.mock('../../platform/animation', () => ({ PILOTE_NATIF: false }));
/**
 * Jest lifts `jest.mock` above the declarations and lets its factory use outer variables only if
 * their names begin with `mock`. The value is read at each call, so a test can change it before it
 * opens the sheet.
 */
let mockReduit = false;
jest.mock('./mouvementReduit', () => ({ useMouvementReduit: () => mockReduit }));

const onFerme = jest.fn();
const onFermer = jest.fn();

// The fake clock must be in place before anything is drawn, or an animation could start on the
// real one.
beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  mockReduit = false;
  render(feuille({ visible: false }));
});
// The sheet has been taken off the screen by now, open or not.
afterEach(() => expect(nombreFeuillesOuvertes()).toBe(0));

function feuille(props: Partial<FeuilleBasProps>) {
  return (
    <SafeAreaInsetsContext value={{ top: 24, bottom: 16, left: 0, right: 0 }}>
      <FeuilleBas
        visible
        onFermer={onFermer}
        onFerme={onFerme}
        libelleFermer="Fermer"
        accessibilityLabel="Menu"
        {...props}
      >
        <Text>Supprimer</Text>
      </FeuilleBas>
    </SafeAreaInsetsContext>
  );
}
/**
 * Rerendering keeps the state of the sheet. Props left out go back to their defaults, so `compter`
 * must be repeated to stay false.
 */
const mettre = (visible: boolean, props?: Partial<FeuilleBasProps>) =>
  screen.rerender(feuille({ visible, ...props }));
const attendre = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** On the screen, counted, and told to be closed so many times. */
function voir(affichee: boolean, ouvertes: number, fermetures: number) {
  expect({
    affichee: screen.queryByText('Supprimer') !== null,
    ouvertes: nombreFeuillesOuvertes(),
    fermetures: onFerme.mock.calls.length,
  }).toEqual({ affichee, ouvertes, fermetures });
}

test('a sheet tells that it is closed once it has slid down, and once each time', () => {
  voir(false, 0, 0);
  mettre(true);
  attendre(300);
  voir(true, 1, 0);
  mettre(false);
  attendre(100);
  voir(true, 1, 0);
  attendre(100);
  voir(false, 0, 1);
  mettre(true);
  attendre(300);
  mettre(false);
  attendre(200);
  voir(false, 0, 2);
});

// At 200 ms the rise has not ended, so `fermee` is still true and `visible` alone kept the sheet
// there. Taking the panel away stops its animation unfinished, so the later wait must not bring a
// second call.
test('closed while it still comes up, it leaves and tells it at once', () => {
  mettre(true);
  attendre(200);
  mettre(false);
  voir(false, 0, 1);
  attendre(1000);
  voir(false, 0, 1);
  mettre(true);
  attendre(1000);
  voir(true, 1, 1);
});

// The new rise stops the descent before it finishes, so `fermee` stays false. The sheet never
// leaves the screen and has nothing to tell.
test('opened again while it goes down, it stays and tells nothing', () => {
  mettre(true);
  attendre(300);
  mettre(false);
  attendre(100);
  mettre(true);
  attendre(1000);
  voir(true, 1, 0);
});

// Mounted visible, the panel begins with its progress at 1. It can slide down without having come
// up first.
test('a sheet that is there from the start slides down like any other', () => {
  screen.unmount();
  render(feuille({ visible: true }));
  mettre(false);
  attendre(100);
  voir(true, 1, 0);
  attendre(100);
  voir(false, 0, 1);
});

// The handler is swapped in the same render that closes the sheet, and called some 200 ms later.
// The old one must stay at zero calls.
test('the newest handler is called', () => {
  mettre(true);
  attendre(300);
  const nouveau = jest.fn();
  mettre(false, { onFerme: nouveau });
  attendre(200);
  expect(nouveau).toHaveBeenCalledTimes(1);
  voir(false, 0, 0);
});

test('with reduced motion it comes and goes at once', () => {
  mockReduit = true;
  mettre(true);
  attendre(0);
  mettre(false);
  attendre(0);
  voir(false, 0, 1);
});

test('the scrim and the back button ask to close, and leave it to the parent', () => {
  mettre(true);
  attendre(300);
  // The dialog is `aria-modal`, which hides its sibling, the scrim, from ordinary queries.
  fireEvent.press(screen.getByLabelText('Fermer', { includeHiddenElements: true }));
  screen.UNSAFE_getByType(Modal).props.onRequestClose();
  expect(onFermer).toHaveBeenCalledTimes(2);
  // `onFermer` is a bare mock that leaves `visible` true, so the sheet must still be there.
  attendre(1000);
  voir(true, 1, 0);
});

test('beside the sheet, a touch closes an open keyboard first, and nothing else', () => {
  mettre(true);
  attendre(300);
  const ouvert = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
  const fermerClavier = jest.spyOn(Keyboard, 'dismiss');
  fireEvent.press(screen.getByLabelText('Fermer', { includeHiddenElements: true }));
  expect(fermerClavier).toHaveBeenCalledTimes(1);
  expect(onFermer).not.toHaveBeenCalled();
  ouvert.mockRestore();
  fireEvent.press(screen.getByLabelText('Fermer', { includeHiddenElements: true }));
  expect(onFermer).toHaveBeenCalledTimes(1);
});

// A counted sheet passes no duration and gets the guard's own 300 ms; one that opens by itself
// asks for 1000. The guard has a child as long as it stops touches, checked one millisecond before
// the end and at the end.
test.each([
  [true, 300],
  [false, 1000],
])('touches meant for what was there before are stopped (counted: %s)', (compter, duree) => {
  mettre(true, { compter });
  const garde = screen.UNSAFE_getByType(PareDoubleTouche);
  attendre(duree - 1);
  expect(garde.children).toHaveLength(1);
  attendre(1);
  expect(garde.children).toHaveLength(0);
});

test('a sheet that leaves the count lets others open', () => {
  mettre(true);
  voir(true, 1, 0);
  mettre(true, { compter: false });
  voir(true, 0, 0);
});

test('the count follows several sheets, and lets go of each once', () => {
  const { result } = renderHook(useUneFeuilleOuverte);
  const liberer: (() => void)[] = [];
  act(() => void liberer.push(feuilleOuverte(), feuilleOuverte()));
  // The first release runs twice but may take off only one: the count goes from 2 to 1, not to 0.
  act(() => [liberer[0], liberer[0]].forEach((encore) => encore?.()));
  expect([nombreFeuillesOuvertes(), result.current]).toEqual([1, true]);
  act(() => liberer[1]?.());
  expect([nombreFeuillesOuvertes(), result.current]).toEqual([0, false]);
});

test('the content keeps clear of the bottom edge, unless the keyboard covers it', () => {
  mettre(true);
  const marge = () => {
    const { styleColonne } = screen.UNSAFE_getByType(Defilement).props;
    return StyleSheet.flatten(styleColonne)?.paddingBottom;
  };
  expect(marge()).toBe(24 + 16);
  act(() => DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: {} }));
  expect(marge()).toBe(24);
});
