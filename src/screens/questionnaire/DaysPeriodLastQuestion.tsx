import { DEFAULT_PERIOD_DAYS_LAST, MAX_PERIOD_DAYS } from '#/constants/trackers';
import { useAppDispatch, useAppSelector } from '#/store';
import { setPeriodAnswers } from '#/store/entities/questionnaires/questionnaires';
import { Question } from './Question';
import { RangeList } from './RangeList';
import { useGoToNextQuestion } from './useGoToNextQuestion';

export function DaysPeriodLastQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  // In the store, it outlasts going back to an earlier question.
  const given = useAppSelector(({ questionnaires }) => questionnaires.postData.data.periodTracker);
  const duration = given?.duration ?? DEFAULT_PERIOD_DAYS_LAST;
  const answer = (days: number) => dispatch(setPeriodAnswers({ duration: days }));

  const onContinue = () => {
    answer(duration);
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
        onChange={answer}
      />
    </Question>
  );
}
