import { lazyScreen, useIsPreloaded } from './lazyScreen';

const LiveUpdates = lazyScreen(() => import('./LiveUpdates'), 'LiveUpdates');

/** Events are lost until the connection is open, so a busy user must not delay it for long. */
const MAX_WAIT_MS = 2_000;

/** Starts the live updates after the first page has rendered, which does not need them. */
export function DeferredLiveUpdates() {
  return useIsPreloaded(LiveUpdates, MAX_WAIT_MS) && <LiveUpdates />;
}
