/** A phone that has never been asked, and whose user says yes. */
export const AndroidImportance = { DEFAULT: 5 } as const;
export const SchedulableTriggerInputTypes = { TIME_INTERVAL: 'timeInterval' } as const;

export const setNotificationChannelAsync = jest.fn(async () => null);
/**
 * The answer is fixed: a yes from `requestPermissionsAsync` does not change it, so a test that
 * needs permission already granted must set its own value here.
 */
export const getPermissionsAsync = jest.fn(async () => ({
  granted: false,
  canAskAgain: true,
  status: 'undetermined',
}));
export const requestPermissionsAsync = jest.fn(async () => ({ granted: true }));
export const scheduleNotificationAsync = jest.fn(async () => '');
export const cancelAllScheduledNotificationsAsync = jest.fn(async () => undefined);
export const getLastNotificationResponse = jest.fn(() => null);
/**
 * The handler is not kept, so no response ever reaches it.
 */
export const addNotificationResponseReceivedListener = jest.fn(() => ({ remove() {} }));
