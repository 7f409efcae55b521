import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { ToggleRoundIcon } from '#/components/elements/buttons/ToggleRoundIcon';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import type { BCQuestionnaireDate } from '#/records/checkIn';
import { formatLongDate } from '#/utils/dates';

/** Whether the pill was taken, by the date's value; a date without an entry is unanswered. */
export type Answers = Partial<Record<string, boolean>>;

export const allTaken = (dates: BCQuestionnaireDate[]): Answers =>
  Object.fromEntries(dates.map(({ value }) => [value, true]));

/** The values of the rows that show "Pill Taken". */
export const takenValues = (dates: BCQuestionnaireDate[], answers: Answers) =>
  dates.filter(({ value }) => answers[value]).map(({ value }) => String(value));

type DateRowsProps = {
  dates: BCQuestionnaireDate[];
  answers: Answers;
  previousPackTitle?: string;
  /** Omit to show only "Pill Taken". */
  onChange?: (answers: Answers) => void;
};

export function DateRows({
  dates,
  answers,
  previousPackTitle = 'Previous pack',
  onChange,
}: DateRowsProps) {
  const firstPrevious = dates.find(({ isPreviousPack }) => isPreviousPack);

  return dates.map((date) => {
    const { value, label, isPreviousPack } = date;
    const text = isPreviousPack ? label : formatLongDate(label);
    return (
      <Fragment key={value}>
        {date === firstPrevious && <Text variant="subheading" text={previousPackTitle} />}
        <View role="radiogroup" aria-label={text} style={styles.row}>
          <Text weight="semiBold" style={styles.date} text={text} />
          <ToggleRoundIcon
            role="radio"
            label="Pill Taken"
            iconProps={{ name: 'pill-taken' }}
            isChecked={answers[value] === true}
            onPress={onChange && (() => onChange({ ...answers, [value]: true }))}
          />
          {onChange && (
            <ToggleRoundIcon
              role="radio"
              label="Missed/Unsure"
              iconProps={{ name: 'stop-method-yes' }}
              isChecked={answers[value] === false}
              onPress={() => onChange({ ...answers, [value]: false })}
            />
          )}
        </View>
      </Fragment>
    );
  });
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing[4],
    paddingBottom: spacing[3],
    borderBottomWidth: 1,
    borderColor: color.line,
  },
  date: { flex: 1 },
});
