Object.defineProperty(globalThis, 'fetch', {
  value: globalThis.nodeFetch,
  writable: true,
  configurable: true,
});
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => ({
  ...require('@react-native-community/netinfo/jest/netinfo-mock'),
}));
// The real one keeps a timer running, so that the tests would never end.
jest.mock('@sentry/react-native', () => ({ getClient: () => undefined, init: () => undefined }));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getPermissionsAsync: async () => ({ granted: false }),
  setBadgeCountAsync: async () => true,
}));
// Icon fonts arrive later than the text, and no test waits for them.
jest.mock('#/components/elements/icon/GlyphIcon', () => ({ GlyphIcon: () => null }));
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// What the app prints for its developers, requests and their failures, is no news in a test.
console.log = () => undefined;
