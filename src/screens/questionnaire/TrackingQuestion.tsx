import { useState } from 'react';
import { Choices } from '#/components/shared/Choices';
import { PURPOSE_ANSWERS } from '#/constants/questionnaireAnswers';
import { TRACK_VALUES } from '#/constants/trackers';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch, useAppSelector } from '#/store';
import { startQuestionnaire } from '#/store/entities/questionnaires/questionnaires';
import { Question } from './Question';
import { useGoToNextQuestion } from './useGoToNextQuestion';

/** Asks whether to track contraception, periods or both. */
export function TrackingQuestion() {
  const dispatch = useAppDispatch();
  const goToNext = useGoToNextQuestion();
  const purpose = useAppSelector((state) => state.questionnaires.postData.data.purpose);
  const [trackers, setTrackers] = useState<string[]>([]);

  const onContinue = () => {
    const isCombinationTracking = trackers.length > 1;
    trackEvent('select_tracker', { trackType: isCombinationTracking ? 'both' : trackers.join() });
    const contraceptiveMethodKey = trackers.includes(TRACK_VALUES.CONTRACEPTION)
      ? ''
      : TRACK_VALUES.PERIOD;
    // Clear the answers given before the user came back here.
    dispatch(
      startQuestionnaire({ isCombinationTracking, answers: { purpose, contraceptiveMethodKey } }),
    );
    goToNext();
  };

  return (
    <Question
      image="phone-checked"
      title="What would you like to track on this app?"
      hint="You may select more than one option"
      isAnswered={trackers.length > 0}
      onContinue={onContinue}
    >
      <Choices
        columns={[[PURPOSE_ANSWERS.CONTRACEPTION, PURPOSE_ANSWERS.PERIOD_TRACKER]]}
        chosen={trackers}
        onChange={setTrackers}
      />
    </Question>
  );
}
