import { act } from '@testing-library/react-native';
import { addNetworkStateListener } from 'expo-network';

/** Tells the app whether the internet can be reached. */
export function changerReseau(isInternetReachable: boolean): void {
  const [ecouter] = jest.mocked(addNetworkStateListener).mock.lastCall!;
  act(() => ecouter({ isInternetReachable }));
}
