Object.defineProperty(globalThis, 'fetch', {
  value: globalThis.nodeFetch,
  writable: true,
  configurable: true,
});
// React Native's mock keeps every call, which for the whole app takes more than a gigabyte.
performance.now = Date.now;
jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);
jest.mock('@react-native-community/netinfo', () => ({
  ...require('@react-native-community/netinfo/jest/netinfo-mock'),
}));
// The real SDK keeps a timer running, which would keep Jest from exiting.
jest.mock('@sentry/react-native', () => ({ getClient: () => undefined, init: () => undefined }));
// Only its own test connects it.
jest.mock('./src/platform/debuggingTool', () => ({ connectDebuggingTool: () => undefined }));
// It sends the calls later, which can keep a worker from exiting.
jest.mock('./src/platform/serviceCalls', () => ({ recordServiceCall: jest.fn() }));
jest.mock('expo-notifications', () => ({
  AndroidImportance: {},
  getLastNotificationResponse: () => null,
  getPermissionsAsync: async () => ({ granted: false }),
  dismissAllNotificationsAsync: async () => undefined,
  setBadgeCountAsync: async () => true,
}));
// Expo's own mock is always in New York, whatever the time zone of `Date`.
jest.mock('expo-localization', () => ({
  getLocales: () => [{ languageTag: 'en-SG', regionCode: 'SG' }],
  getCalendars: () => [{ timeZone: Intl.DateTimeFormat().resolvedOptions().timeZone }],
}));
jest.mock('react-native-maps', () => {
  const { Component } = require('react');
  class MapView extends Component {
    animateToRegion = jest.fn();
    render = () => this.props.children;
  }
  return { __esModule: true, default: MapView, Marker: 'Marker', Polygon: 'Polygon' };
});
jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
// Silence the app's request logging.
console.log = () => undefined;
