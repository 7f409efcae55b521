import { type ComponentType, createElement, use, useEffect } from 'react';
import { loadChunk } from '#/platform/loadChunk';

/** The page that is open has drawn itself by then. */
export const PRELOAD_AFTER_MS = 1_000;

const failures = new Set<() => void>();

/** Pages whose code could not be loaded are asked for once more. */
export function forgetFailures() {
  for (const forget of failures) forget();
  failures.clear();
}

/** A page whose code is loaded when it is first shown, or ahead of that. A load that fails shows as a crash. */
export function lazyScreen<Name extends string, Props extends object = object>(
  load: () => Promise<Record<Name, ComponentType<NoInfer<Props>>>>,
  name: Name,
  props?: Props,
) {
  let Loaded: ComponentType<Props> | undefined;
  let loading: Promise<ComponentType<Props>> | undefined;

  const forget = () => {
    loading = undefined;
  };
  async function find() {
    try {
      Loaded = (await loadChunk(load))[name];
      return Loaded;
    } catch (error) {
      failures.add(forget);
      throw error;
    }
  }
  function start() {
    loading ??= find();
    return loading;
  }

  // biome-ignore lint/correctness/noComponentHookFactories: made once for each page, when the app loads.
  function LazyScreen() {
    // What is there shows at once: whoever waits with React waits for at least 300 ms.
    const Screen = Loaded ?? use(start());
    return createElement(Screen, props);
  }
  /** Tells whether the page is there then. Before she opens it, a failure is no matter. */
  LazyScreen.preload = async () => {
    try {
      await start();
      return true;
    } catch {
      forget();
      return false;
    }
  };
  return LazyScreen;
}

/** Loads the pages that she may open next, so that each shows at once. */
export function usePreload(pages: readonly { preload(): unknown }[]) {
  useEffect(() => {
    const timer = setTimeout(() => {
      for (const page of pages) page.preload();
    }, PRELOAD_AFTER_MS);
    return () => clearTimeout(timer);
  }, [pages]);
}
