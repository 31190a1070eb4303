/*
 * Draws the tab bar with a hand-made navigation and two test stores, one for the project and one
 * for notifications. Each test changes the stores first, then calls `montrer`, then reads the tabs
 * by their role as a screen reader would. The touches are judged by what reaches `emit` and
 * `navigate`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { DeviceEventEmitter, StyleSheet } from 'react-native';
import { creerMagasinEssai } from '../../testing/magasinEssai';
import type { ValeurNotifications } from '../core/notifications/creerNotifications';
import { Contexte as ContexteNotifications } from '../core/notifications/useNotifications';
import type { ValeurDossier } from '../core/projects/creerDossier';
import { REGLAGES_PAR_DEFAUT } from '../core/settings/reglages';
import { Contexte as ContexteDossier } from '../core/projects/useDossier';
import { Dock } from './Dock';

/**
 * Both stores are shared by the tests and stay empty until `beforeEach` fills them.
 */
const dossier = creerMagasinEssai<ValeurDossier>({});
const notifications = creerMagasinEssai<ValeurNotifications>({});

/**
 * The bar reads `defaultPrevented` from what `emit` returns, so the mock has to give an object
 * back.
 */
const emit = jest.fn(() => ({ defaultPrevented: false }));
const navigate = jest.fn();
/**
 * The last route has no entry in the bar: five routes must give four tabs.
 */
const NOMS = ['(accueil)', 'financements', 'alertes', 'moi', '_sitemap'];

/**
 * Gives the bar just the props it reads, hence the cast. Index 0 makes Accueil the chosen tab.
 */
function montrer() {
  const routes = NOMS.map((name) => ({ key: `k-${name}`, name }));
  const props = {
    state: { index: 0, routes },
    navigation: { emit, navigate },
    insets: { bottom: 0 },
  };
  render(
    <ContexteNotifications value={notifications}>
      <ContexteDossier value={dossier}>
        <Dock {...(props as unknown as ComponentProps<typeof Dock>)} />
      </ContexteDossier>
    </ContexteNotifications>,
  );
}

beforeEach(() => {
  // This forgets the recorded calls but keeps what `emit` returns.
  jest.clearAllMocks();
  dossier.changer({ reglages: REGLAGES_PAR_DEFAUT });
  notifications.changer({ nonLues: 0 });
});

test.each([
  [0, 'Alertes', undefined],
  [1, 'Alertes, 1 non lu', '1'],
  [12, 'Alertes, 12 non lus', '9+'],
])('%i unread: "%s", and the badge says %s', (nonLues, libelle, badge) => {
  notifications.changer({ nonLues });
  montrer();
  expect(screen.getAllByRole('tab')).toHaveLength(4);
  expect(screen.getByRole('tab', { name: libelle, selected: false })).toBeTruthy();
  // The badge is hidden from screen readers, so the search must include hidden elements. With 0
  // unread nothing starts with a digit, and the result is undefined.
  const nombre = screen.queryByText(/^\d/, { includeHiddenElements: true });
  expect(nombre?.props.children).toBe(badge);
});

test('a touch switches to another tab, unless a screen holds it back', () => {
  montrer();
  const toucher = (name: string) => fireEvent.press(screen.getByRole('tab', { name }));
  // Accueil is already chosen: the event goes out, but no navigation follows.
  toucher('Accueil');
  // Holds for the next touch alone; the second touch on Financements gets the usual answer and
  // goes through.
  emit.mockReturnValueOnce({ defaultPrevented: true });
  toucher('Financements');
  expect(navigate).not.toHaveBeenCalled();
  toucher('Financements');
  expect(navigate.mock.calls).toEqual([['financements', undefined]]);
  expect(emit.mock.calls.map(([evenement]: any) => evenement.target)).toEqual([
    'k-(accueil)',
    'k-financements',
    'k-financements',
  ]);
});

test('the largest letters stay within the bar, in every language', () => {
  dossier.changer({
    reglages: { ...REGLAGES_PAR_DEFAUT, langue: 'sw', tailleTexte: 'tres_grand' },
  });
  // For the phone's own scale, 1.2 / 1.4 is about 0.86, which the bar raises to 1: the letters may
  // not grow any further.
  montrer();
  const { props } = screen.getByText('Mikopo');
  // The style of the theme around it is that of normal letters, 13 high: 1.2 / 1.4 of them are left.
  expect([StyleSheet.flatten(props.style).fontSize, props.maxFontSizeMultiplier]).toEqual([11, 1]);
});

test('the bar makes way for the keyboard', () => {
  montrer();
  // The keyboard is heard through native events, so the test sends them itself; `act` lets the bar
  // redraw before the check.
  act(() => DeviceEventEmitter.emit('keyboardDidShow', {}));
  expect(screen.queryByRole('tab')).toBeNull();
  act(() => DeviceEventEmitter.emit('keyboardDidHide', {}));
  expect(screen.getAllByRole('tab')).toHaveLength(4);
});
