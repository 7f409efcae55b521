import { type ReactNode, type RefObject, useRef, useState } from 'react';
import { ScrollView, type ScrollViewInstance, StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { color, palette } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { hasMouseAndKeyboard } from '#/platform/device';
import { isMotionReduced } from '#/platform/motion';

export type SwipeAction = {
  title: string;
  backgroundColor?: string;
  disabled?: boolean;
  onPress: () => unknown;
};

type SwipeRowProps = {
  actions: readonly SwipeAction[];
  /** Names the row in the actions' accessibility labels. */
  label: string;
  width: number;
  /** Shared by a list's rows, so that only one is open at a time. */
  openRowRef: RefObject<ScrollViewInstance | null>;
  children: ReactNode;
};

const ACTION_WIDTH = 100;
const BUTTON_WIDTH = hasMouseAndKeyboard ? 44 : 0;

export const slideRow = (row: ScrollViewInstance | null, x = 0) =>
  row?.scrollTo({ x, animated: !isMotionReduced() });

/** A row that reveals its actions when swiped left. */
export function SwipeRow({ actions, label, width, openRowRef, children }: SwipeRowProps) {
  const { run } = useBusy();
  const row = useRef<ScrollViewInstance>(null);
  const [isOpen, setIsOpen] = useState(false);
  const actionWidth = ACTION_WIDTH * useFontScale(1.5);
  const openAt = actions.length * actionWidth;

  const onScroll = (offset: number) => {
    const willBeOpen = offset > openAt / 2;
    setIsOpen(willBeOpen);
    if (isOpen || !willBeOpen) return;
    if (openRowRef.current !== row.current) slideRow(openRowRef.current);
    openRowRef.current = row.current;
  };

  return (
    <View style={styles.row}>
      <ScrollView
        ref={row}
        horizontal
        bounces={false}
        tabIndex={-1}
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        snapToOffsets={[0, openAt]}
        decelerationRate="fast"
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => onScroll(nativeEvent.contentOffset.x)}
        style={styles.scroller}
      >
        <View style={[styles.content, { width: width - BUTTON_WIDTH }]}>{children}</View>
        <View style={styles.actions}>
          {actions.map(({ title, backgroundColor, disabled, onPress }) => (
            <Touchable
              key={title}
              aria-label={`${title} ${label}`}
              disabled={disabled}
              onPress={() => {
                slideRow(row.current);
                run(async () => onPress());
              }}
              style={[
                styles.action,
                { width: actionWidth, backgroundColor: backgroundColor ?? color.primaryBackground },
              ]}
            >
              <Text weight="semiBold" color={palette.white} maxFontSizeMultiplier={1.5}>
                {title}
              </Text>
            </Touchable>
          ))}
        </View>
      </ScrollView>
      {hasMouseAndKeyboard && (
        // Beside the actions, so that a second press closes them and never deletes.
        <Icon
          name="ellipsis-horizontal"
          size={20}
          color={color.textSecondary}
          aria-label={`${isOpen ? 'Hide' : 'Show'} actions for ${label}`}
          onPress={() => slideRow(row.current, isOpen ? 0 : openAt)}
          containerStyle={styles.button}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  scroller: { scrollSnapType: 'x mandatory' },
  content: { justifyContent: 'center', scrollSnapAlign: 'start' },
  button: { width: BUTTON_WIDTH, alignItems: 'center' },
  actions: { flexDirection: 'row', scrollSnapAlign: 'end' },
  action: {
    alignItems: 'center',
    justifyContent: 'center',
    // Inside, where the row doesn't cut it off.
    outlineColor: palette.white,
    outlineOffset: -6,
  },
});
