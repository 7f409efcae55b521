import { useState } from 'react';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { ToggleButton } from '#/components/elements/buttons/ToggleButton';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Text } from '#/components/elements/text/Text';
import { QuestionnaireLayout } from '#/components/shared/QuestionnaireLayout';
import { NFW_PURPOSES_ANSWERS } from '#/constants/questionnaireAnswers';
import { color } from '#/constants/theme';
import { useBackQuestionnaire } from '#/hooks/useBackQuestionnaire';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import { toggleItem } from '#/utils/lists';

const PURPOSES = Object.values(NFW_PURPOSES_ANSWERS);
const CLEARED_ON_BACK = ['purpose'] as const;

export function NFWFeatureQuestionScreen() {
  const dispatch = useAppDispatch();
  const [chosen, setChosen] = useState<string[]>([]);
  useBackQuestionnaire(CLEARED_ON_BACK);

  function goOn() {
    const value = PURPOSES.map((purpose) => purpose.value).filter((key) => chosen.includes(key));
    dispatch(setQuestionnaireData({ key: 'purpose', value }));
    navigate('SCREEN_NFW_INTEREST_QUESTION');
  }

  return (
    <QuestionnaireLayout
      image="phone-checked"
      footer={
        <QuestionnaireButton title="Continue" disabled={chosen.length === 0} onPress={goOn} />
      }
    >
      <Text variant="heading" textAlign="center">
        Which features of this app are you most likely to use?
      </Text>
      <Text variant="small" textAlign="center" color={color.textSecondary} my={2}>
        Select all that apply to you.
      </Text>
      {PURPOSES.map(({ value, label, description }, index) => (
        <FadeIn key={value} delay={index * 100}>
          <ToggleButton
            title={label}
            description={description}
            selected={chosen.includes(value)}
            onPress={() => setChosen(toggleItem(chosen, value))}
          />
        </FadeIn>
      ))}
    </QuestionnaireLayout>
  );
}
