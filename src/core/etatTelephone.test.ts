/*
 * Plays a return to the foreground with fake timers: the first answer says the internet is out of
 * reach, the second, asked 2000 ms later, says it is back.
 */
import { act, renderHook } from '@testing-library/react-native';
import { getNetworkStateAsync } from 'expo-network';
import { AppState } from 'react-native';
import { useHorsLigne } from './etatTelephone';

test('a network that the phone gives back a moment after the app is not taken for lost', async () => {
  jest.useFakeTimers();
  const { result } = renderHook(useHorsLigne);
  // Queued after the mount, whose own request would take the first answer.
  jest
    .mocked(getNetworkStateAsync)
    .mockResolvedValueOnce({ isInternetReachable: false })
    .mockResolvedValueOnce({ isInternetReachable: true });
  jest.mocked(AppState.addEventListener).mock.calls.forEach(([, suivre]) => suivre('active'));
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(result.current).toBe(false);
});
