import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import { buildKeys } from './buildKeys';
import { localServer } from './localServer';
import type { Network, NetworkState } from './network.types';

// iPhones ask this address every minute, which by default is one of Google's.
NetInfo.configure({
  reachabilityUrl: localServer ? `${localServer}/reachable` : buildKeys.API_HOST,
  // Any answer of another server shows that it is reachable.
  reachabilityTest: async ({ status }) => !localServer || status === 204,
});

const toState = ({ isConnected, isInternetReachable }: NetInfoState): NetworkState => ({
  isConnected,
  isInternetReachable: isInternetReachable ?? null,
});

let latest: NetworkState | undefined;
const remember = (state: NetInfoState) => {
  latest = toState(state);
  return latest;
};

const REACHABILITY_WAIT_MS = 1_000;

/** iPhones report a new connection before a request has shown whether it reaches the internet. */
async function waitForReachability() {
  let stop: (() => void) | undefined;
  await new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, REACHABILITY_WAIT_MS);
    const unsubscribe = NetInfo.addEventListener(({ isInternetReachable }) => {
      if (typeof isInternetReachable === 'boolean') resolve();
    });
    stop = () => {
      clearTimeout(timer);
      unsubscribe();
    };
  });
  stop?.();
  return NetInfo.fetch();
}

export const network: Network = {
  getLatest: () => latest,
  async fetchState() {
    // NetInfo returns a cached state, so confirm a disconnection before reporting it.
    const known = await NetInfo.fetch();
    const state = known.isConnected ? known : await NetInfo.refresh();
    const isUnknown = state.isConnected && typeof state.isInternetReachable !== 'boolean';
    return remember(isUnknown ? await waitForReachability() : state);
  },
  subscribe: (listener) => NetInfo.addEventListener((state) => listener(remember(state))),
};
