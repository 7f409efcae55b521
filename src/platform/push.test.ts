import type { Push } from './push.types';

jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getLastNotificationResponse: () => null,
  setBadgeCountAsync: jest.fn(),
}));

function loadPush(isIos: boolean): Push {
  jest.doMock('./device', () => ({ isIos }));
  return require('./push').push;
}

beforeEach(() => jest.resetModules());

test.each([
  ['set on an iPhone', true, 1],
  ['left to Android, where it would empty the tray', false, 0],
])('a badge of 0 is %s', async (_, isIos, calls) => {
  await loadPush(isIos).setBadge(0);
  expect(require('expo-notifications').setBadgeCountAsync).toHaveBeenCalledTimes(calls);
});
