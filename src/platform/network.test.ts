import NetInfo, { NetInfoStateType } from '@react-native-community/netinfo';
import { network } from './network';

const wifi = (isInternetReachable: boolean | null) => ({
  type: NetInfoStateType.other as const,
  isConnected: true as const,
  isInternetReachable,
  details: { isConnectionExpensive: false },
});

test.each([true, false])(
  'a new connection is checked until it is reachable: %s',
  async (isInternetReachable) => {
    let state = wifi(null);
    jest.spyOn(NetInfo, 'fetch').mockImplementation(async () => state);
    jest.spyOn(NetInfo, 'addEventListener').mockImplementation((listener) => {
      listener(state);
      setTimeout(() => {
        state = wifi(isInternetReachable);
        listener(state);
      });
      return jest.fn();
    });
    expect(await network.fetchState()).toEqual({ isConnected: true, isInternetReachable });
  },
);
