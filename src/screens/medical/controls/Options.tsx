import { use } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { spacing } from '#/constants/theme';
import type { MedicalQuestionnaireOption, OptionValue } from '#/records/medical';
import { NO, YES } from '../answers';
import { ScrollToBottomButton } from '../ScrollToBottomButton';
import { ScrollRefContext } from './ScrollRefContext';
import { Paragraphs, Subheading } from './texts';

export type OptionsProps = {
  heading?: string;
  /** Names the group for screen readers if it has no heading. */
  name?: string;
  options: readonly MedicalQuestionnaireOption[] | undefined;
  selected: OptionValue | readonly OptionValue[] | undefined;
  onPress: (value: OptionValue) => void;
  /** By default yes and no stand side by side. */
  columns?: 1 | 2;
  /** A press reveals follow-ups, so the page scrolls to its end. */
  scrolls?: boolean;
};

const LARGE_FONT_SCALE = 1.5;

const isYesOrNo = ({ value }: MedicalQuestionnaireOption) => value === YES || value === NO;

/** A group of toggle buttons, with what the selected ones say. */
export function Options({
  heading,
  name = heading,
  options = [],
  selected,
  onPress,
  columns,
  scrolls = false,
}: OptionsProps) {
  const scrollRef = use(ScrollRefContext);
  const isTextLarge = useFontScale(LARGE_FONT_SCALE) === LARGE_FONT_SCALE;
  const isInPairs = columns === undefined ? options.every(isYesOrNo) : columns === 2;
  const width = isInPairs && !isTextLarge ? '50%' : '100%';
  const values = [selected].flat();
  const lines = options.flatMap(({ value, descriptions }) =>
    values.includes(value) ? (descriptions?.default ?? []) : [],
  );

  return (
    <View role="group" aria-label={name} style={styles.group}>
      <Subheading text={heading} />
      <View style={styles.grid}>
        {options.map(({ label, value }) => (
          <ScrollToBottomButton
            key={value}
            variant="toggle"
            title={label}
            titleFontWeight="semiBold"
            selected={values.includes(value)}
            scrollRef={scrolls ? scrollRef : undefined}
            onPress={() => onPress(value)}
            containerStyle={[styles.cell, { width }]}
            buttonStyle={styles.button}
          />
        ))}
      </View>
      <View aria-live="polite" style={lines.length === 0 && styles.empty}>
        {/* What several options end with stands once, at the end. */}
        <Paragraphs lines={lines.filter((line, index) => lines.lastIndexOf(line) === index)} />
      </View>
    </View>
  );
}

const HALF_GAP = spacing[3] / 2;

const styles = StyleSheet.create({
  group: { gap: spacing[4] },
  /** Takes back the gap before it. */
  empty: { marginTop: -spacing[4] },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', margin: -HALF_GAP },
  cell: { padding: HALF_GAP },
  button: { flexGrow: 1, borderRadius: 24, paddingHorizontal: spacing[3] },
});
