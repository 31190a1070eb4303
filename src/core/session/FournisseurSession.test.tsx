import { render } from '@testing-library/react-native';
import { changerReseau } from '../../../testing/reseauEssai';
import { FournisseurSession } from './FournisseurSession';

const mockSession = { demarrer: jest.fn(), verifier: jest.fn(), revenir: jest.fn() };
jest.mock('./creerSession', () => ({ creerSession: () => mockSession }));
jest.mock('../notifications/FournisseurNotifications', () => ({ useNotifications: jest.fn() }));

test('the provider is asked again when the network is back', () => {
  render(<FournisseurSession>{null}</FournisseurSession>);
  changerReseau(false);
  mockSession.revenir.mockClear();
  changerReseau(true);
  expect(mockSession.revenir).toHaveBeenCalledTimes(1);
});
