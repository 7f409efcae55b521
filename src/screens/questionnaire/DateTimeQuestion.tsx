import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DateTimeSelector } from '#/components/elements/pickers/DateTimeSelector';
import { Text } from '#/components/elements/text/Text';
import { weeksOfInjection } from '#/constants/methods';
import { color } from '#/constants/theme';
import { useAppDispatch, useAppSelector } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { addDays, addMonths, formatLongDate } from '#/utils/dates';
import { answerField } from './answerField';
import type { DateTimeStep } from './methodSteps';
import { Question } from './Question';
import { useEarlierAnswers } from './useEarlierAnswers';
import { useGoToNextQuestion } from './useGoToNextQuestion';

/** Asks for a date, and shows when the method expires; or for a time of day, from the one that she uses. */
export function DateTimeQuestion({ asks, title }: DateTimeStep) {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const { contraceptiveMethodKey, duration } = useAppSelector(
    ({ questionnaires }) => questionnaires.postData.data,
  );
  const isDate = asks === 'insertion';
  const earlier = useEarlierAnswers(title);
  const savedTime = isDate ? undefined : earlier?.dailyAt;
  // So that a date which she confirms without a look doesn't make an old implant or IUD a new one.
  const placedOn =
    isDate && contraceptiveMethodKey !== 'INJECTION' ? earlier?.startDate : undefined;
  const [moment, setMoment] = useState(savedTime ? new Date(savedTime) : undefined);

  function expiryOf(start: Date) {
    const months = duration ?? 0;
    return contraceptiveMethodKey === 'INJECTION'
      ? addDays(start, weeksOfInjection(months) * 7)
      : addMonths(start, months);
  }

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
        defaultValue={savedTime}
        startsAt={placedOn ?? undefined}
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
            <Text variant="heading">{formatLongDate(expiryOf(moment))}</Text>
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
