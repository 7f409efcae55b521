import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { addMonths, formatLongDate } from '#/utils/dates';
import { answerField } from './answerField';
import type { DateTimeStep } from './methodSteps';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

/** Asks for a date or a time of day; for a date it also shows when the method expires. */
export function DateTimeQuestion({ asks, title }: DateTimeStep) {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const months = useAppSelector(({ questionnaires }) => questionnaires.postData.data.duration ?? 0);
  const [moment, setMoment] = useState<Date>();
  const isDate = asks === 'insertion';

  const onContinue = () => {
    const key = isDate ? 'startDate' : 'dailyAt';
    dispatch(setQuestionnaireData({ key, value: moment?.toISOString() }));
    goToNext();
  };

  return (
    <Question
      image="calendar"
      title={title}
      isAnswered={moment !== undefined}
      onContinue={onContinue}
    >
      <DateTimeSelector
        mode={isDate ? 'date' : 'time'}
        aria-label={title}
        defaultTextColor={color.textSecondary}
        textWrapperStyle={answerField}
        py={0}
        maximumDate={isDate ? new Date() : undefined}
        onSelected={setMoment}
      />
      {isDate && moment && (
        <>
          <Text variant="heading" textAlign="center" mt={3}>
            expires on
          </Text>
          <View style={styles.expiry}>
            <Text variant="heading">{formatLongDate(addMonths(moment, months))}</Text>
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
