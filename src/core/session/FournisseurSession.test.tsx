import { render } from '@testing-library/react-native';
import * as reseau from 'expo-network';
import { FournisseurSession } from './FournisseurSession';

const mockSession = { demarrer: jest.fn(), verifier: jest.fn(), revenir: jest.fn() };
jest.mock('./creerSession', () => ({ creerSession: () => mockSession }));
jest.mock('../notifications/FournisseurNotifications', () => ({ useNotifications: jest.fn() }));

test('after a start without network, the provider is asked again when it is back', () => {
  jest.mocked(reseau.useNetworkState).mockReturnValue({ isInternetReachable: false });
  const { rerender } = render(<FournisseurSession>{null}</FournisseurSession>);
  expect(mockSession.revenir).not.toHaveBeenCalled();
  jest.mocked(reseau.useNetworkState).mockReturnValue({ isInternetReachable: true });
  rerender(<FournisseurSession>{null}</FournisseurSession>);
  expect(mockSession.revenir).toHaveBeenCalledTimes(1);
});
