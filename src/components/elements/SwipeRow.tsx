/*
 * Lays the row and its action side by side in a horizontal scroll view that snaps to two offsets,
 * so that swiping is plain scrolling. Scroll events tell when the row opens; it then slides back
 * the row noted in openRow, which the whole list shares, and notes itself there.
 */
import { type ReactNode, type RefObject, useRef } from 'react';
import { Platform, ScrollView, StyleSheet, View } from 'react-native';
import { color, palette } from '#/constants/theme';
import { isMotionReduced } from '#/utils/motion';
import { Icon } from './Icon';
import { Text } from './Text';
import { Touchable } from './Touchable';

export type SwipeAction = { title: string; backgroundColor?: string; onPress: () => void };

type SwipeRowProps = {
  action: SwipeAction;
  /**
   * The action begins right after this width, so it is out of sight only if the row fills the
   * scroller.
   */
  width: number;
  /** Of all rows of a list one is open at most. */
  openRow: RefObject<ScrollView | null>;
  children: ReactNode;
};

/**
 * Also the second snap offset and the opener's target, so an open row shows exactly the whole
 * action.
 */
const ACTION_WIDTH = 100;
/** A mouse doesn't swipe. */
const hasOpener = Platform.OS === 'web';

/**
 * Without x it closes the row; a null row is left alone.
 */
export const slideRow = (row: ScrollView | null, x = 0) =>
  row?.scrollTo({ x, animated: !isMotionReduced() });

/** Swiping it to the left uncovers what can be done with it. */
export function SwipeRow({ action, width, openRow, children }: SwipeRowProps) {
  const row = useRef<ScrollView>(null);
  // A ref, because scrolling needs no new render.
  const isOpen = useRef(false);

  const onScroll = (offset: number) => {
    const wasOpen = isOpen.current;
    // Past half the action counts as open: 50 is still closed, 51 is open.
    isOpen.current = offset > ACTION_WIDTH / 2;
    // Events keep coming during a swipe; only the step from closed to open goes on.
    if (wasOpen || !isOpen.current) return;
    // The same row opened again must not be slid shut by itself.
    if (openRow.current !== row.current) slideRow(openRow.current);
    // This stays set after the row closes; sliding a closed row to 0 changes nothing.
    openRow.current = row.current;
  };
  const act = () => {
    slideRow(row.current);
    action.onPress();
  };

  return (
    <ScrollView
      ref={row}
      horizontal
      bounces={false}
      tabIndex={-1}
      showsHorizontalScrollIndicator={false}
      snapToOffsets={[0, ACTION_WIDTH]}
      decelerationRate="fast"
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
      style={styles.scroller}
    >
      <View style={[styles.row, { width }]}>
        <View style={styles.content}>{children}</View>
        {hasOpener && (
          <Icon
            name="ellipsis-horizontal"
            size={20}
            color={color.textSecondary}
            aria-label="Show actions"
            onPress={() => slideRow(row.current, ACTION_WIDTH)}
            mr={4}
          />
        )}
      </View>
      <Touchable
        onPress={act}
        style={[
          styles.action,
          { backgroundColor: action.backgroundColor ?? color.primaryBackground },
        ]}
      >
        <Text weight="semiBold" color={palette.white}>
          {action.title}
        </Text>
      </Touchable>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  scroller: { scrollSnapType: 'x mandatory' },
  row: { flexDirection: 'row', alignItems: 'center', scrollSnapAlign: 'start' },
  content: { flex: 1 },
  action: {
    width: ACTION_WIDTH,
    alignItems: 'center',
    justifyContent: 'center',
    scrollSnapAlign: 'end',
  },
});
