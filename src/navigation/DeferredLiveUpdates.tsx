import { useEffect, useState } from 'react';
import { useIsOnline } from '#/hooks/useIsOnline';
import { lazyScreen, PRELOAD_AFTER_MS } from './lazyScreen';

const LiveUpdates = lazyScreen(() => import('./LiveUpdates'), 'LiveUpdates');

/** Starts the live updates after the first page has rendered, which does not need them. */
export function DeferredLiveUpdates() {
  const [isLoaded, setIsLoaded] = useState(false);
  const isOnline = useIsOnline();

  // A load that failed with the connection is repeated when it is back.
  useEffect(() => {
    if (!isOnline) return;
    const timer = setTimeout(
      async () => setIsLoaded(await LiveUpdates.preload()),
      PRELOAD_AFTER_MS,
    );
    return () => clearTimeout(timer);
  }, [isOnline]);

  return isLoaded && <LiveUpdates />;
}
