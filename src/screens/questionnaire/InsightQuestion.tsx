import { useState } from 'react';
import { Choices } from '#/components/shared/Choices';
import { INSIGHT_ANSWERS } from '#/constants/questionnaireAnswers';
import { useDebounceCallback } from '#/hooks/useDebounceCallback';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import {
  saveQuestionnaire,
  setQuestionnaireData,
} from '#/store/entities/questionnaires/questionnaires';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const {
  CONTRACEPTION,
  MENSTRUATION,
  UTIS,
  PCOS,
  ENDOMETRIOSIS,
  STIS,
  VAGINAL_HEALTH,
  PMS,
  DISCHARGE,
  OVULATION,
  MENOPAUSE,
  FERTILITY,
  BONE_HEALTH,
} = INSIGHT_ANSWERS;

const LEFT = [MENSTRUATION, UTIS, PCOS, ENDOMETRIOSIS];
const RIGHT = [STIS, VAGINAL_HEALTH, PMS, DISCHARGE, OVULATION];

const TOPICS = [[CONTRACEPTION, ...LEFT], RIGHT];
const DEMO_TOPICS = [
  [MENOPAUSE, FERTILITY, ...LEFT, CONTRACEPTION],
  [BONE_HEALTH, ...RIGHT],
];

const FOLD_PRESSES_MS = 200;

/** Asks which insight topics interest the user. */
export function InsightQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const { loading } = useRequestState(saveQuestionnaire);
  const user = useAppSelector(getCurrentUser);
  const [insight, setInsight] = useState(user.userAnswer?.data?.insight ?? []);

  const onContinue = useDebounceCallback(() => {
    dispatch(setQuestionnaireData({ key: 'insight', value: insight }));
    goToNext();
  }, FOLD_PRESSES_MS);

  return (
    <Question
      image="look-up"
      title="I want to get insights on"
      isAnswered={insight.length > 0}
      loading={loading}
      onContinue={onContinue}
    >
      <Choices
        columns={isDemoUser(user) ? DEMO_TOPICS : TOPICS}
        chosen={insight}
        onChange={setInsight}
      />
    </Question>
  );
}
