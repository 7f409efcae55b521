import { useEffect, useSyncExternalStore } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import { startPictures } from './generated/startPictures';
import type { IconName } from './IconName';
import type { Picture } from './Picture';

let known = startPictures;
let isLoading = false;
const listeners = new Set<() => void>();

function watch(watcher: () => void) {
  listeners.add(watcher);
  return () => listeners.delete(watcher);
}

export async function preloadPictures() {
  if (isLoading) return;
  isLoading = true;
  try {
    known = (await loadChunk(() => import('./generated/pictures'))).pictures;
    for (const listener of listeners) listener();
  } catch {
    // After a failure, the next picture to mount retries.
    isLoading = false;
  }
}

/** On the web only the first screens' pictures are bundled; the rest load on first use. */
export function usePicture(name: IconName): Picture | undefined {
  const picture = useSyncExternalStore(watch, () => known[name] ?? known['generic-icon']);
  useEffect(() => {
    if (!picture) preloadPictures();
  }, [picture]);
  return picture;
}
