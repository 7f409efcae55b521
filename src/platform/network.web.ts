import { localServer } from './localServer';
import type { Network, NetworkState } from './network.types';

const PROBE_TIMEOUT = 5_000;
const ASK_AGAIN_ONLINE = 5_000;
const ASK_AGAIN_OFFLINE = 1_000;

const listeners = new Set<(state: NetworkState) => void>();
let latest: NetworkState | undefined;
let latestAt = 0;
let asking: Promise<NetworkState> | undefined;
let nextQuestion: ReturnType<typeof setTimeout> | undefined;

/** The browser only knows whether there is a network; whether it leads anywhere shows a small request. */
async function isReachable() {
  if (!navigator.onLine) return false;
  if (!localServer) return true;
  try {
    const answer = await fetch(`${localServer}/reachable`, {
      cache: 'no-store',
      signal: AbortSignal.timeout(PROBE_TIMEOUT),
    });
    return answer.status === 204;
  } catch {
    return false;
  }
}

/** Those who ask while an answer is on its way share it. */
function ask() {
  asking ??= isReachable().then((reachable) => {
    asking = undefined;
    publish({ isConnected: reachable, isInternetReachable: reachable });
    return latest as NetworkState;
  });
  return asking;
}

/** Good news are good until the next answer is due, so that no request waits for another one. */
async function fetchState() {
  const isFresh = Date.now() - latestAt < ASK_AGAIN_ONLINE + PROBE_TIMEOUT;
  const isGood = latest?.isInternetReachable && isFresh;
  return latest && isGood ? latest : ask();
}

function publish(state: NetworkState) {
  const changed = latest?.isInternetReachable !== state.isInternetReachable;
  latest = state;
  latestAt = Date.now();
  if (changed) for (const listener of listeners) listener(state);
}

function keepAsking() {
  clearTimeout(nextQuestion);
  if (listeners.size === 0) return;
  const wait = latest?.isInternetReachable === false ? ASK_AGAIN_OFFLINE : ASK_AGAIN_ONLINE;
  nextQuestion = setTimeout(() => ask().then(keepAsking), wait);
}

const askNow = () => ask().then(keepAsking);

export const network: Network = {
  getLatest: () => latest,
  fetchState,
  subscribe(listener) {
    if (listeners.size === 0) {
      addEventListener('online', askNow);
      addEventListener('offline', askNow);
    }
    listeners.add(listener);
    if (latest) listener(latest);
    fetchState().then(keepAsking);
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      clearTimeout(nextQuestion);
      removeEventListener('online', askNow);
      removeEventListener('offline', askNow);
    };
  },
};
