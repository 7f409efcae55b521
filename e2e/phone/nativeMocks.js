// Native modules that the whole app needs, beyond those in jest.setup.js.
jest.mock('#/platform/localServer', () => ({ localServer: process.env.LOCAL_SERVER }));

jest.mock('@react-native-community/netinfo', () => {
  const state = { isConnected: true, isInternetReachable: true };
  return {
    configure: () => undefined,
    fetch: async () => state,
    addEventListener(listener) {
      listener(state);
      return () => undefined;
    },
  };
});

jest.mock('@sentry/react-native', () => ({
  getClient: () => ({}),
  init: () => undefined,
  setUser: () => undefined,
  setExtra: () => undefined,
  addBreadcrumb: () => undefined,
  // A reported error fails the test.
  captureException: (error) => console.error(error),
}));

jest.mock('expo-notifications', () => {
  const subscribe = () => ({ remove: () => undefined });
  const scheduleNotificationAsync = jest.fn();
  return {
    AndroidImportance: {},
    IosAuthorizationStatus: {},
    getPermissionsAsync: async () => ({ granted: true }),
    requestPermissionsAsync: async () => ({ granted: true }),
    getLastNotificationResponse: () => null,
    addNotificationResponseReceivedListener: subscribe,
    scheduleNotificationAsync,
    getPresentedNotificationsAsync: async () =>
      scheduleNotificationAsync.mock.calls.map(([request]) => ({ request })),
    dismissNotificationAsync: jest.fn(),
    dismissAllNotificationsAsync: jest.fn(),
    getBadgeCountAsync: async () => 0,
    setBadgeCountAsync: async () => true,
  };
});

jest.mock('expo-application', () => ({
  nativeApplicationVersion: require('../../package.json').version,
  nativeBuildVersion: '1',
}));

jest.mock('expo-updates', () => ({ isEnabled: false, isEmbeddedLaunch: true }));

jest.mock('@react-native-community/datetimepicker', () => ({
  __esModule: true,
  default: 'DateTimePicker',
  DateTimePickerAndroid: { open: () => undefined },
}));

jest.mock('expo-video', () => {
  const player = {
    status: 'readyToPlay',
    addListener: () => ({ remove: () => undefined }),
    play: () => undefined,
    pause: () => undefined,
    replay: () => undefined,
  };
  return { useVideoPlayer: () => player, VideoView: 'VideoView' };
});

jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

// The renderer of the tests has no native views that could take commands.
jest.mock('react-native/Libraries/ReactNative/RendererProxy', () => ({
  ...jest.requireActual('react-native/Libraries/ReactNative/RendererProxy'),
  dispatchCommand: () => undefined,
}));

// Encryption has its own test.
jest.mock('#/platform/protectedStorage', () => ({
  protectedStorage: require('#/platform/storage').storage,
}));
