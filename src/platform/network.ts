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

export const network: Network = {
  fetchState: async () => toState(await NetInfo.fetch()),
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(toState(state))),
};
