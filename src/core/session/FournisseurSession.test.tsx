/*
 * Renders the provider over a mocked session and checks that the return of the network calls
 * `revenir` once.
 */
import { render } from '@testing-library/react-native';
import { avec, creerMagasinEssai } from '../../../testing/magasinEssai';
import { changerReseau } from '../../../testing/reseauEssai';
import type { ValeurNotifications } from '../notifications/creerNotifications';
import { Contexte } from '../notifications/useNotifications';
import { FournisseurSession } from './FournisseurSession';

const mockSession = { demarrer: jest.fn(), verifier: jest.fn(), revenir: jest.fn() };
jest.mock('./creerSession', () => ({ creerSession: () => mockSession }));

test('the provider is asked again when the network is back', () => {
  render(
    <FournisseurSession>{null}</FournisseurSession>,
    avec(Contexte, creerMagasinEssai<ValeurNotifications>({})),
  );
  changerReseau(false);
  // Mounting online calls `revenir` too, so the earlier calls are cleared and only the one caused
  // by the return is counted.
  mockSession.revenir.mockClear();
  changerReseau(true);
  expect(mockSession.revenir).toHaveBeenCalledTimes(1);
});
