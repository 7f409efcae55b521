import { useEffect, useRef } from 'react';
import {
  ScrollView,
  type ScrollViewInstance,
  StyleSheet,
  useWindowDimensions,
  View,
} from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { PROTECTION_STATUS } from '#/constants/statuses';
import { color, palette, spacing } from '#/constants/theme';
import { useIsShortScreen } from '#/hooks/useIsShortScreen';
import { isMotionReduced } from '#/platform/motion';
import { useAppDispatch, useAppSelector } from '#/store';
import { chooseDay, getChosenDay } from '#/store/entities/activityLogs/activityLogs';
import { getWeekDaysData } from '#/store/entities/journeys/journeyCalendar';
import { formatAs, today } from '#/utils/dates';

const DAY = { width: 45, height: 56, shortHeight: 46 };
/** Larger text would leave no room for the neighbouring days. */
const MAX_FONT_SCALE = 1.5;

/** A scrolling strip of days around today, coloured by type; a press selects one. */
export function CurrentWeekDays() {
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const scale = useFontScale(MAX_FONT_SCALE);
  const isShort = useIsShortScreen();
  const size = {
    width: DAY.width * scale,
    height: (isShort ? DAY.shortHeight : DAY.height) * scale,
  };
  const paddingTop = spacing[isShort ? 1 : 4];
  const pitch = size.width + 2 * spacing[1];
  const days = useAppSelector(getWeekDaysData);
  const chosen = useAppSelector((state) => getChosenDay(state) ?? today());
  const scroller = useRef<ScrollViewInstance>(null);
  const isPlaced = useRef(false);
  const selectedIndex = days.findIndex(({ value }) => value === chosen);
  const centredOffset = (selectedIndex + 0.5) * pitch + spacing[3] - width / 2;

  useEffect(() => {
    if (selectedIndex < 0) return;
    const animated = isPlaced.current && !isMotionReduced();
    scroller.current?.scrollTo({ x: centredOffset, animated });
    isPlaced.current = true;
  }, [selectedIndex, centredOffset]);

  return (
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      // A strip that was mounted beneath another page could not scroll until now.
      onLayout={() => scroller.current?.scrollTo({ x: centredOffset, animated: false })}
      style={[styles.strip, { minHeight: size.height + 2 * spacing[1] + paddingTop }]}
      contentContainerStyle={[styles.days, { paddingTop }]}
    >
      {days.map(({ value, label, color: dayColor, bgColor, borderStyle, borderColor }) => {
        const fill = bgColor || dayColor || 'transparent';
        const isFilled = fill !== 'transparent';
        const isDark = isFilled && fill !== PROTECTION_STATUS.PROTECTION_AFFECTED.color;
        const textColor = isDark ? palette.white : color.text;
        const isChosen = value === chosen;
        const isFuture = value > today();
        return (
          <View key={value} style={[styles.backing, isChosen && styles.chosen]}>
            <Touchable
              disabled={isFuture}
              aria-label={[formatAs('ddd DD MMMM', value), label].filter(Boolean).join(', ')}
              aria-pressed={isChosen}
              onPress={() => dispatch(chooseDay(value))}
              style={[
                styles.day,
                size,
                { backgroundColor: isFilled ? fill : palette.white },
                !isFilled && borderStyle && { borderWidth: 1, borderStyle, borderColor },
                isFuture && styles.future,
              ]}
            >
              <Text variant="mini" color={textColor} maxFontSizeMultiplier={MAX_FONT_SCALE}>
                {formatAs('ddd', value).toUpperCase()}
              </Text>
              <Text weight="bold" color={textColor} maxFontSizeMultiplier={MAX_FONT_SCALE}>
                {formatAs('DD', value)}
              </Text>
            </Touchable>
          </View>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  strip: { flexGrow: 0 },
  days: { paddingHorizontal: spacing[3] },
  backing: { padding: spacing[1], borderRadius: 10 },
  chosen: { backgroundColor: palette.fadedGrey },
  day: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    forcedColorAdjust: 'none',
  },
  future: { opacity: 0.5 },
});
