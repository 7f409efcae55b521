import { network } from './network';

const mockWifi = { type: 'wifi', isConnected: true, isInternetReachable: false };
let mockReport: (state: typeof mockWifi) => void;

jest.mock('@react-native-community/netinfo', () =>
  jest.requireActual('../../node_modules/@react-native-community/netinfo/src/index'),
);
jest.mock(
  '../../node_modules/@react-native-community/netinfo/src/internal/nativeInterface',
  () => ({
    __esModule: true,
    default: {
      configure: jest.fn(),
      getCurrentState: async () => mockWifi,
      eventEmitter: {
        addListener(_: string, listener: typeof mockReport) {
          mockReport = listener;
        },
      },
    },
  }),
);

// The library repeats its checks.
beforeEach(() => jest.useFakeTimers());

test('our server decides where Android denies the internet, as with some VPNs', async () => {
  jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response(null, { status: 204 }));
  expect(await network.fetchState()).toEqual({ isConnected: true, isInternetReachable: true });
});

test('a check that began before the internet came back is ignored', async () => {
  const listener = jest.fn();
  network.subscribe(listener);
  const failLate = () => new Promise<Response>((_, reject) => setTimeout(reject, 1_000));
  jest.spyOn(globalThis, 'fetch').mockImplementation(failLate);
  mockReport(mockWifi);
  // Five seconds after the first check, a second one has begun.
  await jest.advanceTimersByTimeAsync(6_500);
  mockReport({ ...mockWifi, isInternetReachable: true });
  await jest.advanceTimersByTimeAsync(1_000);
  expect(listener).toHaveBeenLastCalledWith({ isConnected: true, isInternetReachable: true });
});
