import { useState } from 'react';
import { Calendar } from '#/components/elements/pickers/Calendar';
import { useAppDispatch } from '#/store';
import { setPeriodAnswers } from '#/store/entities/questionnaires/questionnaires';
import { today } from '#/utils/dates';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

export function LastPeriodQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const [day, setDay] = useState('');

  const answer = (startDate: string | null) => {
    dispatch(setPeriodAnswers({ startDate }));
    goToNext();
  };

  return (
    <Question
      image="phone-checked"
      title="When did your last period start?"
      hint="We can then predict your next period"
      isAnswered={day !== ''}
      onContinue={() => answer(day)}
      onNotSure={() => answer(null)}
    >
      <Calendar
        maxDate={today()}
        markedDates={{ [day]: { selected: true } }}
        onDayPress={({ dateString }) => setDay(dateString)}
      />
    </Question>
  );
}
