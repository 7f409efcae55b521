import { store } from '#/store';

/** Bridges the gaps between a screen's chunk, its requests and its render. */
const QUIET_MS = 500;
/** One request that hangs must not hold back the work for ever. */
const MAX_WAIT_MS = 10_000;

let chunksLoading = 0;
const waiting = new Set<() => void>();

/** Holds back `whenSettled` while a screen's chunk loads. */
export function trackChunk<Code>(loading: Promise<Code>) {
  const finish = () => {
    chunksLoading -= 1;
    for (const restart of waiting) restart();
  };
  chunksLoading += 1;
  loading.then(finish, finish);
  return loading;
}

const getRequests = () => store.getState().ui.requests;
const isBusy = () =>
  chunksLoading > 0 || Object.values(getRequests()).some((request) => request?.loading);

/** Safari has no idle callbacks. */
const whenIdle = (run: () => void) =>
  typeof requestIdleCallback === 'function' ? requestIdleCallback(run) : run();

/**
 * Runs background work once the current screen has loaded and rendered, also on a slow device.
 * Returns a function that cancels it.
 */
export function whenSettled(run: () => void, maxWaitMs = MAX_WAIT_MS) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const deadline = setTimeout(finish, maxWaitMs);
  let requests = getRequests();

  function restart() {
    clearTimeout(timer);
    timer = setTimeout(() => whenIdle(runIfQuiet), QUIET_MS);
  }
  function runIfQuiet() {
    if (waiting.has(restart) && !isBusy()) finish();
  }
  function finish() {
    cancel();
    run();
  }
  const unsubscribe = store.subscribe(() => {
    if (requests === getRequests()) return;
    requests = getRequests();
    restart();
  });
  function cancel() {
    clearTimeout(timer);
    clearTimeout(deadline);
    unsubscribe();
    waiting.delete(restart);
  }

  waiting.add(restart);
  restart();
  return cancel;
}
