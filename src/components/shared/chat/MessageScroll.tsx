import { useEffect, useRef } from 'react';
import { FlatList, StyleSheet } from 'react-native';
import { screenPadding } from '#/constants/theme';
import type { MessageScrollProps } from './MessageScroll.types';

/** New messages leave the text in place that she is reading further up. */
const KEPT_POSITION = { minIndexForVisible: 0, autoscrollToTopThreshold: 20 };

/** The messages of a conversation, from the latest one upwards. */
export function MessageScroll({ rows, start, onReachStart, latestOwnId }: MessageScrollProps) {
  const list = useRef<FlatList>(null);
  useEffect(() => {
    if (latestOwnId) list.current?.scrollToOffset({ offset: 0 });
  }, [latestOwnId]);

  return (
    <FlatList
      ref={list}
      inverted
      role="list"
      aria-label="Messages"
      keyboardShouldPersistTaps="handled"
      data={rows}
      keyExtractor={({ key }) => String(key)}
      renderItem={({ item }) => item}
      ListFooterComponent={start}
      onEndReached={onReachStart}
      onEndReachedThreshold={0.2}
      maintainVisibleContentPosition={KEPT_POSITION}
      initialNumToRender={11}
      windowSize={5}
      contentContainerStyle={styles.content}
    />
  );
}

const styles = StyleSheet.create({
  // The list is upside down, so its end is the top, where a short conversation belongs.
  content: { flexGrow: 1, justifyContent: 'flex-end', paddingHorizontal: screenPadding },
});
