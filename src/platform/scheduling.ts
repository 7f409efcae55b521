/**
 * Postpones what is not in view, so that what is comes first:
 * - until the screen has mounted: `useIsMounted`, for a screen's own content
 * - until it has been painted: `afterPaint`, `useAfterPaint`, `useFirstCards` and `AfterPaint`
 * - until its chunks and requests have loaded, too: `whenSettled`, for preloading
 */
import { type PropsWithChildren, startTransition, useEffect, useState } from 'react';
import { isBrowser } from './device';

/** False in the first render, except in a browser: there the page would blink. */
export function useIsMounted() {
  const [isMounted, setIsMounted] = useState(isBrowser);
  useEffect(() => setIsMounted(true), []);
  return isMounted;
}

/** Runs once the current changes have been painted. Returns a function that cancels it. */
export function afterPaint(run: () => void) {
  // The first callback runs before the paint.
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(run);
  });
  return () => cancelAnimationFrame(frame);
}

/** False until the first render with `hasContent` has been painted. For content that starts off screen. */
export function useAfterPaint(hasContent = true) {
  const [isPainted, setIsPainted] = useState(false);
  useEffect(() => {
    if (hasContent) return afterPaint(() => startTransition(() => setIsPainted(true)));
  }, [hasContent]);
  return isPainted;
}

/** The cards of a row or list that fit on a phone; all of them once those have been painted. */
export function useFirstCards<Card>(cards: readonly Card[], count: number) {
  return useAfterPaint(cards.length > 0) ? cards : cards.slice(0, count);
}

type AfterPaintProps = PropsWithChildren<{ isWaiting?: boolean }>;

/** The lower part of a long page: it renders once the upper part has its data and has been painted. */
export const AfterPaint = ({ isWaiting = false, children }: AfterPaintProps) =>
  useAfterPaint(!isWaiting) ? children : null;

/** Bridges the gaps between a screen's chunk, its requests and its render. */
const QUIET_MS = 500;
/** One request that hangs must not hold back the work for ever. */
const MAX_WAIT_MS = 10_000;

let loadingCount = 0;
const waiting = new Set<() => void>();

/** Holds back `whenSettled` while a chunk or a response loads. */
export function trackLoading<Result>(loading: Promise<Result>) {
  const finish = () => {
    loadingCount -= 1;
    for (const restart of waiting) restart();
  };
  loadingCount += 1;
  loading.then(finish, finish);
  return loading;
}

/** Safari has no idle callbacks. */
const whenIdle = (run: () => void) =>
  typeof requestIdleCallback === 'function' ? requestIdleCallback(run) : run();

/**
 * Runs background work once the current screen has loaded and rendered, also on a slow device.
 * Returns a function that cancels it.
 */
export function whenSettled(run: () => void, maxWaitMs = MAX_WAIT_MS) {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const deadline = setTimeout(finish, maxWaitMs);

  function restart() {
    clearTimeout(timer);
    timer = setTimeout(() => whenIdle(runIfQuiet), QUIET_MS);
  }
  function runIfQuiet() {
    if (waiting.has(restart) && loadingCount === 0) finish();
  }
  function finish() {
    cancel();
    run();
  }
  function cancel() {
    clearTimeout(timer);
    clearTimeout(deadline);
    waiting.delete(restart);
  }

  waiting.add(restart);
  restart();
  return cancel;
}

/** Resolves at once, unless a chunk or a response is loading: then when the screen has settled again. */
export const whenNothingLoads = () =>
  new Promise<void>((resolve) => {
    if (loadingCount === 0) resolve();
    else whenSettled(resolve);
  });
