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
const note = (state: NetInfoState) => {
  latest = toState(state);
  return latest;
};

export const network: Network = {
  getLatest: () => latest,
  async fetchState() {
    // The device answers with what it last knew: bad news is checked once more.
    const known = await NetInfo.fetch();
    return note(known.isConnected ? known : await NetInfo.refresh());
  },
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(note(state))),
};
