import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { localServer } from './localServer';
import type { Network, NetworkState } from './network.types';

if (localServer) {
  NetInfo.configure({
    reachabilityUrl: `${localServer}/reachable`,
    reachabilityTest: async (response) => response.status === 204,
  });
}

const toState = ({ isConnected, isInternetReachable }: NetInfoState): NetworkState => ({
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
});

let latest: NetworkState | undefined;
const remember = (state: NetInfoState) => {
  latest = toState(state);
  return latest;
};

export const network: Network = {
  getLatest: () => latest,
  async fetchState() {
    // NetInfo returns a cached state, so confirm a disconnection before reporting it.
    const known = await NetInfo.fetch();
    return remember(known.isConnected ? known : await NetInfo.refresh());
  },
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(remember(state))),
};
