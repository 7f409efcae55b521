import { localServer } from './localServer';
import type { Network, NetworkState } from './network.types';

const PROBE_TIMEOUT_MS = 5_000;
const POLL_REACHABLE_MS = 5_000;
const POLL_UNREACHABLE_MS = 1_000;

const listeners = new Set<(state: NetworkState) => void>();
let latest: NetworkState | undefined;
let latestAt = 0;
let runningCheck: Promise<NetworkState> | undefined;
let pollTimer: ReturnType<typeof setTimeout> | undefined;

/** A local server can be reached without a connection. */
async function probe() {
  if (!localServer) return navigator.onLine;
  try {
    const response = await fetch(`${localServer}/reachable`, {
      cache: 'no-store',
      signal: AbortSignal.timeout(PROBE_TIMEOUT_MS),
    });
    return response.status === 204;
  } catch {
    return false;
  }
}

/** Concurrent callers share one probe. */
function check() {
  runningCheck ??= probe().then((isReachable) => {
    runningCheck = undefined;
    const isConnected = navigator.onLine || isReachable;
    return publish({ isConnected, isInternetReachable: isReachable });
  });
  return runningCheck;
}

/** A successful probe is cached until the next one is due, so that requests don't wait for one. */
async function fetchState() {
  const isFresh = Date.now() - latestAt < POLL_REACHABLE_MS + PROBE_TIMEOUT_MS;
  return latest?.isInternetReachable && isFresh ? latest : check();
}

function publish(state: NetworkState) {
  const hasChanged =
    latest?.isConnected !== state.isConnected ||
    latest.isInternetReachable !== state.isInternetReachable;
  latest = state;
  latestAt = Date.now();
  if (hasChanged) for (const listener of listeners) listener(state);
  return state;
}

function schedulePoll() {
  clearTimeout(pollTimer);
  if (listeners.size === 0) return;
  const delay = latest?.isInternetReachable ? POLL_REACHABLE_MS : POLL_UNREACHABLE_MS;
  pollTimer = setTimeout(poll, delay);
}

const poll = () => check().then(schedulePoll);

export const network: Network = {
  getLatest: () => latest,
  fetchState,
  subscribe(listener) {
    if (listeners.size === 0) {
      addEventListener('online', poll);
      addEventListener('offline', poll);
    }
    listeners.add(listener);
    if (latest) listener(latest);
    fetchState().then(schedulePoll);
    return () => {
      listeners.delete(listener);
      if (listeners.size > 0) return;
      clearTimeout(pollTimer);
      removeEventListener('online', poll);
      removeEventListener('offline', poll);
    };
  },
};
