import { type ComponentType, createElement, useEffect, useLayoutEffect, useState } from 'react';
import { Col } from '#/components/elements/layout/Col';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { useIsSlow } from '#/components/elements/status/useIsSlow';
import { isSavingData } from '#/platform/device';
import { loadChunk } from '#/platform/loadChunk';
import { trackLoading, whenNothingLoads, whenSettled } from '#/platform/scheduling';
import { useIsOnline } from './useIsOnline';

const failures = new Set<() => void>();

/** Lets screens whose chunk failed to load try again. */
export function forgetFailures() {
  for (const forget of failures) forget();
  failures.clear();
}

const SPINNER_DELAY_MS = 300;

/** The usual page background, to avoid a flash when the screen renders, and a spinner if that takes long. */
function LoadingPage() {
  const isSlow = useIsSlow(true, SPINNER_DELAY_MS);
  return (
    <Col.X role="progressbar" aria-label="Loading">
      <Wallpaper />
      {isSlow && <ScreenLoading />}
    </Col.X>
  );
}

/** A screen whose chunk loads on first render or on `preload()`. A failed load reaches the error boundary. */
export function lazyScreen<Name extends string, Props extends object = object>(
  load: () => Promise<Record<Name, ComponentType<NoInfer<Props>>>>,
  name: Name,
  props?: Props,
  Fallback: ComponentType | null = LoadingPage,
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

  function LazyScreen() {
    const [Screen, setScreen] = useState(() => Loaded);
    const [failure, setFailure] = useState<{ error: unknown }>();

    // Not with Suspense, which shows its fallback for at least 300 ms.
    useLayoutEffect(() => {
      if (Screen) return;
      trackLoading(start()).then(
        (Found) => setScreen(() => Found),
        (error) => setFailure({ error }),
      );
    }, [Screen]);

    if (failure) throw failure.error;
    if (Screen) return createElement(Screen, props);
    return Fallback && <Fallback />;
  }
  /** Resolves to whether the chunk loaded. A failed preload is retried on first render. */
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

let lastPreload: Promise<unknown> = Promise.resolve();

/** Preloads the screens that the user is likely to open next: one at a time, and none while she waits. */
export function usePreload(pages: readonly { preload(): unknown }[]) {
  useEffect(() => {
    if (isSavingData) return;
    let isCancelled = false;
    const preload = async (page: (typeof pages)[number]) => {
      await whenNothingLoads();
      if (!isCancelled) await page.preload();
    };
    const cancel = whenSettled(() => {
      for (const page of pages) lastPreload = lastPreload.then(() => preload(page));
    });
    return () => {
      isCancelled = true;
      cancel();
    };
  }, [pages]);
}

/** Preloads a component that runs in the background, and returns whether it can be rendered. */
export function useIsPreloaded(page: { preload(): Promise<boolean> }, maxWaitMs?: number) {
  const [isLoaded, setIsLoaded] = useState(false);
  const isOnline = useIsOnline();

  // A load that failed with the connection is repeated when it is back.
  useEffect(() => {
    if (isOnline) return whenSettled(async () => setIsLoaded(await page.preload()), maxWaitMs);
  }, [page, isOnline, maxWaitMs]);

  return isLoaded;
}
