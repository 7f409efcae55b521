import { useState } from 'react';
import { DEFAULT_PERIOD_DAYS_LAST, MAX_PERIOD_DAYS } from '#/constants/trackers';
import { useAppDispatch } from '#/store';
import { setPeriodAnswers } from '#/store/entities/questionnaires/questionnaires';
import { Question } from './Question';
import { RangeList } from './RangeList';
import { useGoToNextQuestion } from './useGoToNextQuestion';

export function DaysPeriodLastQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const [duration, setDuration] = useState(DEFAULT_PERIOD_DAYS_LAST);

  const onContinue = () => {
    dispatch(setPeriodAnswers({ duration }));
    goToNext();
  };

  return (
    <Question
      image="way-direction"
      title="How many days does your period last?"
      hint="A typical period lasts between 2 to 7 days"
      isAnswered
      onContinue={onContinue}
    >
      <RangeList
        label="Days"
        range={[1, MAX_PERIOD_DAYS + 1]}
        defaultValue={duration}
        onChange={setDuration}
      />
    </Question>
  );
}
