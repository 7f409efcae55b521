import { lazyScreen, useIsPreloaded } from './lazyScreen';

const LiveUpdates = lazyScreen(() => import('./LiveUpdates'), 'LiveUpdates');

/** Starts the live updates after the first page has rendered, which does not need them. */
export function DeferredLiveUpdates() {
  return useIsPreloaded(LiveUpdates) && <LiveUpdates />;
}
