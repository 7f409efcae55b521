import { useState } from 'react';
import { Choices } from '#/components/shared/Choices';
import { PURPOSE_ANSWERS } from '#/constants/questionnaireAnswers';
import { useAppDispatch, useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { startQuestionnaire } from '#/store/entities/questionnaires/questionnaires';
import { getCurrentUser } from '#/store/entities/users/auth';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

const { CONTRACEPTIVE, ORDER_N_APPOINTMENT, REMINDER, COMMUNITY, SUPPORT, MEDIA_SERVICES } =
  PURPOSE_ANSWERS;

const PURPOSES = [CONTRACEPTIVE, ORDER_N_APPOINTMENT, REMINDER, COMMUNITY];
const DEMO_PURPOSES = [MEDIA_SERVICES, REMINDER, COMMUNITY, SUPPORT, CONTRACEPTIVE];

/** Asks what the user wants the app for. */
export function PurposeQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const isDemo = isDemoUser(useAppSelector(getCurrentUser));
  const [purpose, setPurpose] = useState<string[]>([]);

  const onContinue = () => {
    // Demo accounts get sample answers instead of the questions.
    const isSample = isDemo && purpose.includes(CONTRACEPTIVE.value);
    const sample = { contraceptiveMethodKey: 'NONE', autofill: true };
    dispatch(startQuestionnaire({ answers: { purpose, ...(isSample && sample) } }));
    goToNext();
  };

  return (
    <Question
      image="phone-checked"
      title="I'd like to use this app to"
      isAnswered={purpose.length > 0}
      onContinue={onContinue}
    >
      <Choices
        columns={[isDemo ? DEMO_PURPOSES : PURPOSES]}
        chosen={purpose}
        onChange={setPurpose}
      />
    </Question>
  );
}
