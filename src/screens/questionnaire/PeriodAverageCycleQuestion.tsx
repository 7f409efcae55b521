import { PickerSelect } from '#/components/elements/pickers/PickerSelect';
import { AVERAGE_PERIOD_LENGTH, PERIOD_CYCLE_RANGE } from '#/constants/trackers';
import { useAppDispatch, useAppSelector } from '#/store';
import { setPeriodAnswers } from '#/store/entities/questionnaires/questionnaires';
import { range } from '#/utils/lists';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const [shortest, longest] = PERIOD_CYCLE_RANGE;
const LENGTHS = range(shortest, longest + 1).map((days) => ({
  label: `${days} days`,
  value: days,
}));

const TITLE = 'How long is your average cycle?';

export function PeriodAverageCycleQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  // In the store, it outlasts going back to an earlier question.
  const given = useAppSelector(({ questionnaires }) => questionnaires.postData.data.periodTracker);
  const averageCycle = given?.averageCycle ?? AVERAGE_PERIOD_LENGTH;
  const answer = (days: number) => dispatch(setPeriodAnswers({ averageCycle: days }));

  const onContinue = () => {
    answer(averageCycle);
    goToNext();
  };
  const onNotSure = () => {
    dispatch(setPeriodAnswers({ averageCycle: null, duration: null }));
    goToNext();
  };

  return (
    <Question
      image="calendar"
      title={TITLE}
      hint="A typical period cycle lasts between 21 to 35 days"
      isAnswered
      onContinue={onContinue}
      onNotSure={onNotSure}
    >
      <PickerSelect label={TITLE} items={LENGTHS} value={averageCycle} onValueChange={answer} />
    </Question>
  );
}
