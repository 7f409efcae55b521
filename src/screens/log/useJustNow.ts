import { useRef } from 'react';
import { serverNow } from '#/utils/serverClock';

const MAX_AGE_MS = 10 * 60_000;

/**
 * "Just now" for a log. While the same content fails to be saved, it stays the time of the first
 * try: with another time, the server would take the next try for another log.
 */
export function useJustNow() {
  const firstTry = useRef<{ content: unknown; at: number }>(undefined);
  return {
    justNow(content: unknown) {
      const { current } = firstTry;
      const now = serverNow().getTime();
      const isOld = !current || now - current.at > MAX_AGE_MS;
      const at = isOld || current.content !== content ? now : current.at;
      firstTry.current = { content, at };
      return new Date(at);
    },
    /** Call after a save, if the form stays open for another log. */
    restart() {
      firstTry.current = undefined;
    },
  };
}
