import { render } from '@testing-library/react-native';
import * as reseau from 'expo-network';
import * as creation from './creerSession';
import { FournisseurSession } from './FournisseurSession';

jest.mock('../notifications/FournisseurNotifications', () => ({ useNotifications: jest.fn() }));

test('after a start without network, the provider is asked again when it is back', () => {
  const session = { ...creation.creerSession(jest.fn()), demarrer: jest.fn(), revenir: jest.fn() };
  jest.spyOn(creation, 'creerSession').mockReturnValue(session);
  jest.mocked(reseau.useNetworkState).mockReturnValue({ isInternetReachable: false });
  const { rerender } = render(<FournisseurSession>{null}</FournisseurSession>);
  expect(session.revenir).not.toHaveBeenCalled();
  jest.mocked(reseau.useNetworkState).mockReturnValue({ isInternetReachable: true });
  rerender(<FournisseurSession>{null}</FournisseurSession>);
  expect(session.revenir).toHaveBeenCalledTimes(1);
});
