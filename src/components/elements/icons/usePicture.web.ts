import { useEffect, useSyncExternalStore } from 'react';
import type { IconName } from '#/constants/IconName';
import { loadChunk } from '#/platform/loadChunk';
import type { GlyphName } from './GlyphName';
import { startPictures } from './generated/startPictures';
import type { Picture } from './Picture';

type Known = {
  pictures: Partial<Record<string, Picture>>;
  glyphs: Partial<Record<string, string>>;
};

let known: Known = { pictures: startPictures, glyphs: {} };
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
    known = await loadChunk(() => import('./generated/pictures'));
    for (const listener of listeners) listener();
  } catch {
    // After a failure, the next picture to mount retries.
    isLoading = false;
  }
}

/** On the web only the first screens' pictures are bundled; the rest load on first use. */
function useKnown<Drawing>(find: () => Drawing | undefined) {
  const drawing = useSyncExternalStore(watch, find);
  useEffect(() => {
    if (!drawing) preloadPictures();
  }, [drawing]);
  return drawing;
}

export const usePicture = (name: IconName) =>
  useKnown(() => known.pictures[name] ?? known.pictures['generic-icon']);

/** The outline of a one-colour icon. */
export const useGlyph = (name: GlyphName) => useKnown(() => known.glyphs[name]);
