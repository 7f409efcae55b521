import { useNavigationState } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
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

  return (
    <QuestionnaireLayout
      image={image}
      showBackButton={route !== 'SCREEN_QUESTIONNAIRE_1'}
      footer={
        <>
          <QuestionnaireButton
            title="Continue"
            disabled={!isAnswered}
            loading={loading}
            onPress={onContinue}
          />
          {onNotSure && <Button title="Not sure" variant="white" border onPress={onNotSure} />}
        </>
      }
    >
      <Text variant="heading" textAlign="center">
        {title}
      </Text>
      {hint && (
        <Text variant="small" textAlign="center" mt={2}>
          {hint}
        </Text>
      )}
      <View style={{ marginTop: spacing[5], gap: spacing[isTall ? 5 : 3] }}>{children}</View>
    </QuestionnaireLayout>
  );
}
