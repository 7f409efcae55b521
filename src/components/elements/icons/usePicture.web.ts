import { useEffect, useSyncExternalStore } from 'react';
import type { IconName } from '#/constants/IconName';
import { loadChunk } from '#/platform/loadChunk';
import { createObservable } from '#/utils/observable';
import type { GlyphName } from './GlyphName';
import { startPictures } from './generated/startPictures';
import type { Picture } from './Picture';

type Known = {
  pictures: Partial<Record<string, Picture>>;
  glyphs: Partial<Record<string, string>>;
};

const known = createObservable<Known>({ pictures: startPictures, glyphs: {} });
let isLoading = false;

export async function preloadPictures() {
  if (isLoading) return;
  isLoading = true;
  try {
    known.set(await loadChunk(() => import('./generated/pictures')));
  } catch {
    // After a failure, the next picture to mount retries.
    isLoading = false;
  }
}

/** On the web only the first screens' pictures are bundled; the rest load on first use. */
function useKnown<Drawing>(find: () => Drawing | undefined) {
  const drawing = useSyncExternalStore(known.subscribe, find);
  useEffect(() => {
    if (!drawing) preloadPictures();
  }, [drawing]);
  return drawing;
}

export const usePicture = (name: IconName) =>
  useKnown(() => known.get().pictures[name] ?? known.get().pictures['generic-icon']);

/** The outline of a one-colour icon. */
export const useGlyph = (name: GlyphName) => useKnown(() => known.get().glyphs[name]);
