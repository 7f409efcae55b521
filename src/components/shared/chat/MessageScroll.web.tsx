import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet } from 'react-native';
import { screenPadding } from '#/constants/theme';
import type { MessageScrollProps } from './MessageScroll.types';

/** Earlier messages are due once less than this share of the list's height is left above. */
const START_THRESHOLD = 0.2;

const bottomOf = (row: Element | undefined) => row?.getBoundingClientRect().bottom ?? 0;

/**
 * The messages in reading order, for the keyboard and screen readers. In a reversed column the
 * browser counts upwards from the bottom (0), so it opens there, and earlier messages move nothing.
 */
export function MessageScroll({
  rows,
  start,
  onReachStart,
  isLoadingStart,
  latestOwnId,
}: MessageScrollProps) {
  const list = useRef<ScrollViewInstance>(null);
  const content = useRef<HTMLDivElement>(null);
  const shownKey = useRef(rows[0]?.key);

  function getElement() {
    const element: unknown = list.current;
    return element instanceof HTMLElement ? element : undefined;
  }

  function loadEarlier() {
    const { scrollTop = 0, scrollHeight = 0, clientHeight = 0 } = getElement() ?? {};
    const above = scrollHeight - clientHeight + scrollTop;
    if (above <= START_THRESHOLD * clientHeight) onReachStart?.();
  }

  const handleRows = useEffectEvent(() => {
    const element = getElement();
    const added = rows.findIndex(({ key }) => key === shownKey.current);
    shownKey.current = rows[0]?.key;
    // New messages leave the text in place that she is reading further up.
    if (element && added > 0 && element.scrollTop < 0) {
      const shown = [...(content.current?.children ?? [])];
      element.scrollTop -= bottomOf(shown.at(-1)) - bottomOf(shown.at(-1 - added));
    }
    loadEarlier();
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs when rows are added.
  useLayoutEffect(() => handleRows(), [rows.length]);

  useLayoutEffect(() => {
    if (latestOwnId) list.current?.scrollTo({ y: 0, animated: false });
  }, [latestOwnId]);

  return (
    <ScrollView
      ref={list}
      role="list"
      aria-label="Messages"
      // Reads out new messages, but not earlier ones.
      aria-live={isLoadingStart ? 'off' : 'polite'}
      tabIndex={0}
      onScroll={loadEarlier}
      scrollEventThrottle={100}
      style={styles.list}
      contentContainerStyle={styles.content}
    >
      {/* A block: a flex container would lay out every row again for each new one. */}
      <div ref={content}>
        {start}
        {[...rows].reverse()}
      </div>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  // Without the anchor, which would correct the position a second time.
  list: { flexDirection: 'column-reverse', overflowAnchor: 'none' },
  // A short conversation stands at the top.
  content: { marginBottom: 'auto', paddingHorizontal: screenPadding },
});
