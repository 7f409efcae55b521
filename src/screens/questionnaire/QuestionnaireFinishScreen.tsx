import { useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { HintCard } from '#/components/elements/cards/HintCard';
import { Icon } from '#/components/elements/icons/Icon';
import { Loading } from '#/components/elements/status/Loading';
import { Text } from '#/components/elements/text/Text';
import { QuestionnaireLayout } from '#/components/shared/QuestionnaireLayout';
import { spacing } from '#/constants/theme';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { isIos } from '#/platform/device';
import { useAppDispatch, useAppSelector } from '#/store';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { completeQuestionnaireMisc, submitQuestionnaireMisc } from '#/store/tracking/setUp';
import { showDialog } from '#/utils/dialogs';
import { FinishRing } from './FinishRing';
import { useRingMotion } from './useRingMotion';

/** Blocks back navigation by the user, but not resets by the app. */
function useBlockBack(isBlocked: boolean) {
  const navigation = useNavigation();
  usePreventRemove(isBlocked, ({ data: { action } }) => {
    if (!['GO_BACK', 'POP', 'POP_TO_TOP'].includes(action.type)) navigation.dispatch(action);
    else if (isIos) {
      showDialog('Updating your profile, please stay a few seconds…', '', [{ text: 'Ok' }]);
    }
  });
}

/** The hint appears twice while the ring fills. */
const HINT_TIMES = [0, 0.2, 0.3, 0.5, 0.7, 0.8, 1];
const HINT_RISE = 175;
const HINT_OPACITY = [0, 1, 1, 0, 1, 1, 0];

const hintAt = (percentage: number) =>
  percentage < 50
    ? 'The pill can reduce acne & regulate periods'
    : 'Plan B doesn’t affect long-term fertility';

const headingAt = (percentage: number, name: string) =>
  percentage < 100 ? 'Setting up your profile' : `Hi ${name}`;

function textAt(percentage: number) {
  if (percentage === 100) {
    return 'Your journey towards taking control of your sexual & reproductive health starts here';
  }
  return percentage > 35 ? 'Nearly there...' : '';
}

/** Saves the answers while a ring fills, then opens the app. */
export function QuestionnaireFinishScreen() {
  const dispatch = useAppDispatch();
  const { $displayName } = useAppSelector(getCurrentUser);
  const isEmployee = useAppSelector(getIsEmployee);
  const isTall = useIsTallScreen();
  const [isSaved, setIsSaved] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);

  const save = async () => {
    const saved = requestOK(await dispatch(submitQuestionnaireMisc()), submitQuestionnaireMisc);
    setIsSaved(saved);
    setHasFailed(!saved);
  };
  const complete = async () => {
    const result = await dispatch(completeQuestionnaireMisc());
    setHasFailed(!requestOK(result, completeQuestionnaireMisc));
  };
  const tryAgain = () => {
    setHasFailed(false);
    if (isSaved) complete();
    else save();
  };

  const saveFirst = useEffectEvent(save);
  useEffect(() => {
    saveFirst();
  }, []);

  const { percentage, ...ring } = useRingMotion(isSaved, complete);
  useBlockBack(!hasFailed);

  const opacity = ring.fill.interpolate({ inputRange: HINT_TIMES, outputRange: HINT_OPACITY });
  const translateY = ring.fill.interpolate({
    inputRange: HINT_TIMES,
    outputRange: HINT_OPACITY.map((shown) => (1 - shown) * HINT_RISE),
  });

  return (
    <QuestionnaireLayout
      showBackButton={hasFailed}
      footer={hasFailed && <QuestionnaireButton title="Try again" onPress={tryAgain} />}
    >
      <View style={styles.content}>
        {isTall && <Icon type="image" name="logo-black" width={80} height={40} />}
        <FinishRing {...ring}>
          <Text
            variant="titleX"
            role="progressbar"
            aria-label="Setting up your profile"
            aria-valuenow={percentage}
          >
            {`${percentage}%`}
          </Text>
        </FinishRing>
        <Text variant="heading" textAlign="center">
          {hasFailed ? 'That didn’t work' : headingAt(percentage, $displayName)}
        </Text>
        <View style={styles.text}>
          {isSaved || hasFailed ? (
            <Text textAlign="center">
              {hasFailed
                ? 'Your answers are still here. Try again, or go back to change them.'
                : textAt(percentage)}
            </Text>
          ) : (
            <Loading />
          )}
        </View>
        {isSaved && !hasFailed && !isEmployee && (
          <Animated.View style={[styles.hint, { opacity, transform: [{ translateY }] }]}>
            <HintCard
              iconProps={{ type: 'image', name: 'pill-warning-o' }}
              title="Did you know?"
              description={hintAt(percentage)}
            />
          </Animated.View>
        )}
      </View>
    </QuestionnaireLayout>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center' },
  /** Reserve two lines, so that the hint below doesn't move. */
  text: { minHeight: 40, marginTop: spacing[3] },
  hint: { width: '80%', marginTop: spacing[1] },
});
