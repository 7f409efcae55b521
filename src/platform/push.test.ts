import type { Push } from './push.types';

const mockFirebase = {
  getMessaging: () => undefined,
  getInitialNotification: async () => ({ messageId: '1', data: { messageId: '1' } }),
  onNotificationOpenedApp: jest.fn(),
};
jest.mock('./hasSdk', () => ({ hasSdk: () => true }));
jest.mock('@react-native-firebase/messaging', () => mockFirebase);
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: () => undefined,
  setBadgeCountAsync: jest.fn(),
}));

function loadPush(isIos: boolean): Push {
  jest.doMock('./device', () => ({ isIos }));
  return require('./push').push;
}

beforeEach(() => jest.resetModules());

test('the push that launched the app does not count as opened later', async () => {
  const push = loadPush(true);
  const listener = jest.fn();
  push.onOpen(listener);
  const [, open] = mockFirebase.onNotificationOpenedApp.mock.lastCall ?? [];
  const tap = (messageId: string) => open({ messageId, data: { messageId } });
  await tap('1');
  expect(await push.getInitialNotification()).toMatchObject({ data: { messageId: '1' } });
  await tap('1');
  await tap('2');
  expect(listener.mock.calls).toEqual([[expect.objectContaining({ data: { messageId: '2' } })]]);
});

test.each([
  ['set on an iPhone', true, 1],
  ['left to Android, where it would empty the tray', false, 0],
])('a badge of 0 is %s', async (_, isIos, calls) => {
  await loadPush(isIos).setBadge(0);
  expect(require('expo-notifications').setBadgeCountAsync).toHaveBeenCalledTimes(calls);
});
