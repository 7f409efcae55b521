import { network } from './network';

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('../../node_modules/@react-native-community/netinfo/src/index'),
);
jest.mock(
  '../../node_modules/@react-native-community/netinfo/src/internal/nativeInterface',
  () => ({
    __esModule: true,
    default: {
      configure: jest.fn(),
      getCurrentState: async () => ({
        type: 'wifi',
        isConnected: true,
        isInternetReachable: false,
      }),
      eventEmitter: { addListener: jest.fn() },
    },
  }),
);

test('our server decides where Android denies the internet, as with some VPNs', async () => {
  // The library checks again after a minute.
  jest.useFakeTimers();
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 204 }));
  expect(await network.fetchState()).toEqual({ isConnected: true, isInternetReachable: true });
});
