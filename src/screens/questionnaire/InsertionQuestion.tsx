import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateTimeSelector } from '#/components/elements/DateTimeSelector';
import { Text } from '#/components/elements/Text';
import { color } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { addMonths, formatLongDate } from '#/utils/dates';
import { answerField } from './answerField';
import type { InsertionStep } from './methodSteps';
import { Question } from './Question';
import { useWayOn } from './useWayOn';

export function InsertionQuestion({ title }: InsertionStep) {
  const dispatch = useAppDispatch();
  const goOn = useWayOn();
  const months = useAppSelector(({ questionnaires }) => questionnaires.postData.data.duration ?? 0);
  const [date, setDate] = useState<Date>();

  const onContinue = () => {
    dispatch(setQuestionnaireData({ key: 'startDate', value: date?.toISOString() }));
    goOn();
  };

  return (
    <Question
      image="calendar"
      title={title}
      isAnswered={date !== undefined}
      onContinue={onContinue}
    >
      <DateTimeSelector
        mode="date"
        aria-label={title}
        defaultTextColor={color.textReverse}
        textWrapperStyle={answerField}
        py={0}
        maximumDate={new Date()}
        onSelected={setDate}
      />
      {date && (
        <>
          <Text variant="heading" textAlign="center" mt={3}>
            expires on
          </Text>
          <View style={styles.expiry}>
            <Text variant="heading">{formatLongDate(addMonths(date, months))}</Text>
          </View>
        </>
      )}
    </Question>
  );
}

const styles = StyleSheet.create({
  expiry: {
    minHeight: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 50,
    backgroundColor: color.unSelected,
  },
});
