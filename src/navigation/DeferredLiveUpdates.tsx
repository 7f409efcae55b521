import { useEffect, useState } from 'react';
import { lazyScreen, PRELOAD_AFTER_MS } from './lazyScreen';

const LiveUpdates = lazyScreen(() => import('./LiveUpdates'), 'LiveUpdates');

/** Starts the live updates after the first page has rendered, which does not need them. */
export function DeferredLiveUpdates() {
  const [isLoaded, setIsLoaded] = useState(false);

  useEffect(() => {
    const timer = setTimeout(
      async () => setIsLoaded(await LiveUpdates.preload()),
      PRELOAD_AFTER_MS,
    );
    return () => clearTimeout(timer);
  }, []);

  return isLoaded && <LiveUpdates />;
}
