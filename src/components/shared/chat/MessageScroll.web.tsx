import { type CSSProperties, useEffectEvent, useLayoutEffect, useRef } from 'react';
import { screenPadding } from '#/constants/theme';
import type { MessageScrollProps } from './MessageScroll.types';

/** The share of the list's height that is left above when earlier messages are due. */
const START_THRESHOLD = 0.2;

const bottomOf = (row: Element | undefined) => row?.getBoundingClientRect().bottom ?? 0;

/**
 * The messages in reading order, for keyboards and screen readers. The reversed column makes the
 * browser count from the bottom (0) upwards, so it opens there and earlier messages move nothing.
 */
export function MessageScroll({ rows, start, onReachStart, latestOwnId }: MessageScrollProps) {
  const list = useRef<HTMLDivElement>(null);
  const latestKey = rows[0]?.key;
  const shownKey = useRef(latestKey);

  function handleScroll() {
    if (!list.current) return;
    const { scrollTop, scrollHeight, clientHeight } = list.current;
    if (scrollHeight - clientHeight + scrollTop <= START_THRESHOLD * clientHeight) onReachStart?.();
  }

  const handleRows = useEffectEvent(() => {
    const added = rows.findIndex(({ key }) => key === shownKey.current);
    shownKey.current = latestKey;
    // New messages leave the text in place that she is reading further up.
    if (list.current && added > 0 && list.current.scrollTop < 0) {
      const elements = [...(list.current.firstElementChild?.children ?? [])];
      list.current.scrollTop -= bottomOf(elements.at(-1)) - bottomOf(elements.at(-1 - added));
    }
    handleScroll();
  });
  useLayoutEffect(() => handleRows(), [rows.length, latestKey]);
  useLayoutEffect(() => {
    if (latestOwnId && list.current) list.current.scrollTop = 0;
  }, [latestOwnId]);

  return (
    // biome-ignore lint/a11y/noNoninteractiveTabindex: keyboards scroll it.
    <div
      ref={list}
      role="list"
      aria-label="Messages"
      tabIndex={0}
      onScroll={handleScroll}
      style={scrollStyle}
    >
      <div role="presentation" style={contentStyle}>
        {start}
        {rows.toReversed()}
      </div>
    </div>
  );
}

const scrollStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column-reverse',
  flex: 1,
  minHeight: 0,
  overflowY: 'auto',
  // Some browsers would correct the position a second time.
  overflowAnchor: 'none',
};
// A short conversation stands at the top.
const contentStyle: CSSProperties = { marginBottom: 'auto', padding: `0 ${screenPadding}px` };
