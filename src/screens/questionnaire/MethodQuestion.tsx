import { useState } from 'react';
import { MethodChoices } from '#/components/shared/MethodChoices';
import { useAppDispatch, useAppSelector } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

export function MethodQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const saved = useAppSelector(getCurrentUser).userAnswer?.data;
  const isCombinationTracking = useAppSelector(
    ({ questionnaires }) => questionnaires.isCombinationTracking,
  );
  const [chosen, setChosen] = useState<string[]>([]);

  const onContinue = () => {
    dispatch(setQuestionnaireData({ key: 'contraceptiveMethodKey', value: chosen[0] }));
    if (!isCombinationTracking) dispatch(setQuestionnaireData({ key: 'periodTracker', value: {} }));
    if (saved?.autofill) dispatch(setQuestionnaireData({ key: 'autofill', value: true }));
    goToNext();
  };

  return (
    <Question
      image="contraceptive"
      title="My primary contraceptive method is"
      isAnswered={chosen.length > 0}
      onContinue={onContinue}
    >
      <MethodChoices chosen={chosen} onChange={setChosen} current={saved?.contraceptiveMethodKey} />
    </Question>
  );
}
