import { type ComponentType, lazy } from 'react';
import { loadChunk } from '#/platform/loadChunk';

/** A decorative drawing in a chunk of its own. It stays away if that fails to load, such as offline. */
export const lazyDrawing = <Name extends string, Props>(
  load: () => Promise<Record<Name, ComponentType<Props>>>,
  name: Name,
) =>
  lazy<ComponentType<Props>>(async () => {
    try {
      return { default: (await loadChunk(load))[name] };
    } catch {
      return { default: () => null };
    }
  });
