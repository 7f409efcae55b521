import { useState } from 'react';
import { DateTimeSelector } from '#/components/elements/DateTimeSelector';
import { color } from '#/constants/theme';
import { useAppDispatch } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { answerField } from './answerField';
import type { TimeStep } from './methodSteps';
import { Question } from './Question';
import { useWayOn } from './useWayOn';

export function TimeQuestion({ title }: TimeStep) {
  const dispatch = useAppDispatch();
  const goOn = useWayOn();
  const [time, setTime] = useState<Date>();

  const onContinue = () => {
    dispatch(setQuestionnaireData({ key: 'dailyAt', value: time?.toISOString() }));
    goOn();
  };

  return (
    <Question
      image="calendar"
      title={title}
      isAnswered={time !== undefined}
      onContinue={onContinue}
    >
      <DateTimeSelector
        mode="time"
        aria-label={title}
        defaultTextColor={color.textReverse}
        textWrapperStyle={answerField}
        py={0}
        onSelected={setTime}
      />
    </Question>
  );
}
