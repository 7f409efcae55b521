import dayjs from 'dayjs';
import { use, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color, componentPadding, fieldBox, spacing } from '#/constants/theme';
import { type DateValue, isDate } from '#/utils/dates';
import { Touchable } from '../buttons/Touchable';
import { InvalidContext } from '../fields/Field';
import { useControlState } from '../fields/useControlState';
import { Col } from '../layout/Col';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Text, type TextProps } from '../text/Text';
import { useFontScale } from '../text/useFontScale';
import { DateTimeDialog } from './DateTimeDialog';
import { type DateTimeDialogProps, type DateTimeMode, PICKER_TITLES } from './DateTimeDialog.types';

type Variant = 'picker' | 'small' | 'inline' | 'input';

type DateTimeSelectorProps = SpacingProps &
  Pick<DateTimeDialogProps, 'display' | 'locale' | 'is24Hour'> & {
    mode: DateTimeMode;
    variant?: Variant;
    /** Read before the value by screen readers: "Date of birth". */
    'aria-label'?: string;
    defaultValue?: DateValue | null;
    /** The picker's initial value when nothing is selected; defaults to now. */
    startsAt?: DateValue;
    /** The text colour until a value is picked. */
    defaultTextColor?: string;
    onSelected?: (value: Date) => void;
    /** Rejects a picked time that is later than this when applied to the default value's day. */
    earliestDate?: DateValue;
    maximumDate?: DateValue;
    containerStyle?: StyleProp<ViewStyle>;
    textWrapperStyle?: StyleProp<ViewStyle>;
    textProps?: TextProps;
    /** Placeholder while nothing is selected. */
    label?: string;
    format?: string;
  };

const DATE = 'DD  [/]  MMMM  [/]  YYYY';
const TEXTS = {
  date: {
    placeholder: 'Day   /   Month   /   Year',
    format: 'DD     [/]    MMMM    [/]    YYYY',
    inline: DATE,
    input: 'MMMM DD, YYYY',
  },
  time: { placeholder: '00  :  00  PM', format: 'h : mm A', inline: 'h  :  mm  A' },
  datetime: {
    placeholder: 'Day   /   Month   /   Year   00  :  00  PM',
    format: `${DATE}   h : mm A`,
    inline: `${DATE}   h  :  mm  A`,
    input: `${DATE}   h  :  mm  A`,
  },
  monthYear: { placeholder: 'Month     /     Year', format: 'MMMM    [/]    YYYY' },
  timeHourMinute: { placeholder: '__h __min', format: 'HH[h] mm[min]' },
} satisfies Record<
  DateTimeMode,
  { placeholder: string; format: string } & Partial<Record<Variant, string>>
>;

const LOOKS = {
  picker: { variant: 'subtitle', color: color.textLighter },
  small: { variant: 'small', color: color.textSecondary },
  inline: { weight: 'semiBold', color: color.textLighter, py: 3, px: 4 },
  input: { color: color.text, py: 3 },
} satisfies Record<Variant, TextProps>;

/** The initial value of an unset duration. Today's clocks may skip an hour, which nobody could choose then. */
const noDuration = () => dayjs().startOf('year');

/** Shows a date, time, month or duration, and opens its picker on press. */
export function DateTimeSelector({
  mode,
  variant = 'picker',
  'aria-label': name = PICKER_TITLES[mode],
  defaultValue,
  startsAt,
  defaultTextColor = color.text,
  onSelected,
  display = 'spinner',
  locale,
  is24Hour,
  earliestDate,
  maximumDate,
  containerStyle,
  textWrapperStyle,
  textProps,
  label,
  format,
  ...props
}: DateTimeSelectorProps) {
  const [spacingStyle] = useSpacingStyle(props);
  const isInvalid = use(InvalidContext);
  const isTextLarge = useFontScale(2) > 1;
  const [isOpen, setIsOpen] = useState(false);
  const [hasPicked, setHasPicked] = useState(false);
  // Compared by timestamp: a screen may create a new Date on every render.
  const [chosen, setChosen] = useControlState<number | null>(
    null,
    defaultValue && isDate(defaultValue) ? dayjs(defaultValue).valueOf() : null,
  );

  const texts: { placeholder: string; format: string } & Partial<Record<Variant, string>> =
    TEXTS[mode];
  const isBirthDate = variant === 'input' && mode === 'date';
  const emptyText = isBirthDate ? 'Insert date of birth' : texts.placeholder;
  const text =
    chosen === null
      ? label || emptyText
      : dayjs(chosen).format(format ?? texts[variant] ?? texts.format);
  const look = LOOKS[variant];
  const start =
    chosen === null && mode === 'timeHourMinute' ? noDuration() : dayjs(chosen ?? startsAt);

  const isTooLate = (picked: Date) => {
    const time = dayjs(picked);
    const day = dayjs(defaultValue ?? picked);
    const tested = time.year(day.year()).month(day.month()).date(day.date());
    return earliestDate !== undefined && tested.isAfter(earliestDate);
  };
  const pick = (picked: Date) => {
    setIsOpen(false);
    if (isTooLate(picked)) return;
    setChosen(picked.valueOf());
    setHasPicked(true);
    onSelected?.(picked);
  };

  return (
    <Col.C style={[styles.field, containerStyle, spacingStyle]}>
      <Touchable
        aria-label={name.startsWith(text) ? name : `${name}, ${text}`}
        onPress={() => setIsOpen(true)}
        style={[styles.frame, frames[variant], isInvalid && styles.invalid, textWrapperStyle]}
      >
        <Text
          role="none"
          textAlign={variant === 'input' ? undefined : 'center'}
          {...look}
          color={hasPicked ? look.color : defaultTextColor}
          {...textProps}
          numberOfLines={isTextLarge ? undefined : 1}
          adjustsFontSizeToFit={!isTextLarge}
        >
          {
            // Large text wraps and has no room for wide gaps, which browsers collapse on one line.
            isTextLarge ? text.replace(/ +/g, ' ') : text.replaceAll(' ', '\u00a0')
          }
        </Text>
      </Touchable>
      <DateTimeDialog
        mode={mode}
        isOpen={isOpen}
        onClose={() => setIsOpen(false)}
        // Noon, as a phone's picker and its JavaScript engine can disagree about offsets of long ago.
        value={(isBirthDate ? start.hour(12) : start).toDate()}
        onPick={pick}
        maximumDate={maximumDate === undefined ? undefined : dayjs(maximumDate).toDate()}
        display={display}
        locale={locale}
        is24Hour={is24Hour ?? mode === 'timeHourMinute'}
      />
    </Col.C>
  );
}

const styles = StyleSheet.create({
  field: { paddingVertical: spacing[4] },
  frame: { maxWidth: '100%', minHeight: 44, justifyContent: 'center' },
  invalid: { borderColor: color.error },
});

const frames = StyleSheet.create({
  picker: {},
  small: {},
  inline: { borderRadius: 10, backgroundColor: color.secondaryBackground },
  input: {
    width: '100%',
    minHeight: 48,
    paddingHorizontal: componentPadding,
    ...fieldBox,
  },
});
