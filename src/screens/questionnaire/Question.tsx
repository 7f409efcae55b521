import { useNavigationState } from '@react-navigation/native';
import { type PropsWithChildren, useState } from 'react';
import { View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { Text } from '#/components/elements/text/Text';
import { QuestionnaireLayout } from '#/components/shared/QuestionnaireLayout';
import type { IconName } from '#/constants/IconName';
import { spacing } from '#/constants/theme';
import { useAskBeforeNotification } from '#/hooks/useAskBeforeNotification';
import { useBackQuestionnaire } from '#/hooks/useBackQuestionnaire';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { CLEARED_ON_BACK } from './flow';
import { useQuestionRoute } from './useGoToNextQuestion';

type QuestionProps = PropsWithChildren<{
  image: IconName;
  title: string;
  hint?: string;
  isAnswered: boolean;
  loading?: boolean;
  onContinue: () => void;
  /** Adds a "not sure" option. */
  onNotSure?: () => void;
}>;

/** A set-up step: the question, its answers and the continue button. */
export function Question({
  image,
  title,
  hint,
  isAnswered,
  loading,
  onContinue,
  onNotSure,
  children,
}: QuestionProps) {
  const route = useQuestionRoute();
  const isTall = useIsTallScreen();
  // The answers so far would be lost.
  useAskBeforeNotification(useNavigationState(({ index }) => index > 0));
  useBackQuestionnaire(CLEARED_ON_BACK[route]);
  // A second press on the last question's "Continue", at the foot, must not answer this one unseen.
  const [isPreset] = useState(isAnswered);
  const buttons = (
    <>
      {onNotSure && <Button title="Not sure" variant="white" border onPress={onNotSure} />}
      <QuestionnaireButton
        title="Continue"
        disabled={!isAnswered}
        loading={loading}
        onPress={onContinue}
      />
    </>
  );

  return (
    <QuestionnaireLayout
      image={image}
      showBackButton={route !== 'SCREEN_QUESTIONNAIRE_1'}
      footer={!isPreset && buttons}
    >
      <Text variant="heading" textAlign="center">
        {title}
      </Text>
      {hint && (
        <Text variant="small" textAlign="center" mt={2}>
          {hint}
        </Text>
      )}
      <View style={{ marginTop: spacing[5], gap: spacing[isTall ? 5 : 3] }}>
        {children}
        {isPreset && buttons}
      </View>
    </QuestionnaireLayout>
  );
}
