import { useState } from 'react';
import { CONTRACEPTIVE_METHOD_ANSWERS } from '#/constants/methods';
import { useAppDispatch, useAppSelector } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Choices } from './Choices';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const { NONE, IUD, INJECTION, THE_PILL, THE_PATCH, IMPLANT } = CONTRACEPTIVE_METHOD_ANSWERS;

const METHODS = [
  [NONE, IUD, INJECTION],
  [THE_PILL, THE_PATCH, IMPLANT],
];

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
      <Choices
        columns={METHODS}
        chosen={chosen}
        onChange={setChosen}
        isSingle
        current={saved?.contraceptiveMethodKey}
      />
    </Question>
  );
}
