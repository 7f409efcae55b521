import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { DoublePressCover } from '#/components/elements/overlays/DoublePressCover';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { isPill } from '#/constants/methods';
import { CHECK_IN_PUT_OFF } from '#/constants/storageKeys';
import { spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { savedValues } from '#/platform/savedValues';
import type { CheckIn, CheckInAnswer } from '#/records/checkIn';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { setIsShowTutorial } from '#/store/entities/app/tutorials';
import { checkUserBCQuestionnaire, submitCheckIn } from '#/store/entities/checkIn/checkIn';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { today } from '#/utils/dates';
import { getPutOffMark } from '../../duePrompt';
import type { PromptProps } from '../types';
import {
  closingAnswer,
  hasChangedMethod,
  type Move,
  moveBack,
  moveOn,
  type Progress,
} from './progress';
import { Complete, Confirm, IndicatePatch, IndicatePill, Question, Welcome } from './steps';

function screenOf(type?: string, method?: string) {
  if (type === 'QUESTION') return Question;
  if (type === 'INDICATE') return isPill(method) ? IndicatePill : IndicatePatch;
  if (type === 'CONFIRM') return Confirm;
  return type === 'COMPLETE' ? Complete : Welcome;
}

/** The birth-control check-in: the server's questions about days without a log. */
export function OnboardingBCQuestionnaires({ onClose }: PromptProps) {
  const dispatch = useAppDispatch();
  const method = useAppSelector(getCurrentUser).userAnswer?.data?.contraceptiveMethodKey;
  const [progress, setProgress] = useState<Progress>({ steps: [], cursor: 0 });
  const [{ options: dates = [], askedAt }, setCheckIn] = useState<CheckIn>({});
  const [outcome, setOutcome] = useState<'saved' | 'failed'>();
  const { isBusy, run } = useBusy();

  const close = useEffectEvent(onClose);
  useEffect(() => {
    let isMounted = true;
    dispatch(checkUserBCQuestionnaire({ data: { contraceptiveMethodKey: method } })).then(
      (result) => {
        if (!isMounted) return;
        const checkIn = requestOK(result, checkUserBCQuestionnaire) ? result.payload : {};
        if (!checkIn.items?.length || !checkIn.options?.length) return close();
        setProgress({ steps: checkIn.items, cursor: 0 });
        setCheckIn(checkIn);
      },
    );
    return () => {
      isMounted = false;
    };
  }, [dispatch, method]);

  const step = progress.steps[progress.cursor];
  if (!step) return null;

  function handleOnNext(move?: Move) {
    const next = moveOn(progress, move);
    if (next) setProgress(next);
    else onClose();
  }

  /** After a failure the step stays as it is, so that the user can save again. */
  async function save(answer: CheckInAnswer) {
    const isSaved = await dispatch(submitCheckIn(method, answer, askedAt));
    setOutcome(isSaved ? 'saved' : 'failed');
    return isSaved;
  }

  async function handleSubmit(answer: CheckInAnswer) {
    if (await save(answer)) handleOnNext({ nextStep: progress.steps.length - 1 });
  }

  function startTour() {
    onClose();
    dispatch(setIsShowTutorial(true));
  }

  function putOff() {
    attempt('putting off the check-in', () =>
      savedValues.set(CHECK_IN_PUT_OFF, getPutOffMark(today(), method)),
    );
    startTour();
  }

  const finish = async () => {
    const answer = outcome === 'saved' ? undefined : closingAnswer(step, dates, method);
    if (!answer || (await save(answer))) startTour();
  };

  const StepScreen = screenOf(step.type, method);
  const savesAnswers = step.preFilledAll || step.type === 'INDICATE' || step.type === 'CONFIRM';
  return (
    <Overlay
      label="Birth control check-in"
      isVisible
      overlayStyle={[styles.card, savesAnswers && styles.raised]}
    >
      <View style={styles.step}>
        <StepScreen
          key={progress.cursor}
          step={step}
          dates={dates}
          isMethodChanged={hasChangedMethod(progress.steps)}
          isBusy={isBusy}
          onNext={handleOnNext}
          onBack={() => setProgress(moveBack(progress))}
          onSubmit={(answer) => run(() => handleSubmit(answer))}
          onFinish={() => run(finish)}
        />
        <DoublePressCover key={`cover-${progress.cursor}`} />
      </View>
      {(outcome === 'failed' || progress.cursor === 0) && (
        <Button type="clear" title="Answer later" onPress={putOff} containerStyle={styles.later} />
      )}
    </Overlay>
  );
}

const styles = StyleSheet.create({
  // "Answer later" is above the step, but the focus starts in the step.
  card: { flexDirection: 'column-reverse', marginTop: 'auto' },
  step: { flexShrink: 1 },
  // Above the place of "Next", where a second press must not save what she hasn't seen.
  raised: { marginBottom: spacing[11] },
  later: { alignSelf: 'flex-end' },
});
