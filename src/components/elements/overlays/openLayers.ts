import { createObservable } from '#/utils/observable';

/** What closes each open layer, the topmost last. The browser's Back does so, as a phone's does. */
export const openLayers = createObservable<readonly (() => void)[]>([]);

/** Returns the function that removes it. */
export function addLayer(close: () => void) {
  openLayers.set([...openLayers.get(), close]);
  return () => openLayers.set(openLayers.get().filter((other) => other !== close));
}
