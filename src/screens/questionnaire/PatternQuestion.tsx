import { useState } from 'react';
import { Choices } from '#/components/shared/Choices';
import { useAppDispatch } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { CalendarFigure } from './CalendarFigure';
import type { PatternStep } from './methodSteps';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

export function PatternQuestion({ title, patterns, legend }: PatternStep) {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const [chosen, setChosen] = useState<string[]>([]);
  const pattern = patterns.find(({ value }) => chosen.includes(value));

  const onContinue = () => {
    dispatch(setQuestionnaireData({ key: 'selectedCalendarPattern', value: pattern?.value }));
    goToNext();
  };

  return (
    <Question
      image="way-direction"
      title={title}
      isAnswered={pattern !== undefined}
      onContinue={onContinue}
    >
      <Choices columns={[patterns]} chosen={chosen} onChange={setChosen} isSingle />
      <CalendarFigure data={pattern?.calendarData ?? legend} />
    </Question>
  );
}
