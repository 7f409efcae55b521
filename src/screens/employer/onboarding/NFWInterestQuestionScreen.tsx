import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { FadeIn } from '#/components/elements/layout/FadeIn';
import { Row } from '#/components/elements/layout/Row';
import { Loading } from '#/components/elements/status/Loading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { Text } from '#/components/elements/text/Text';
import { QuestionnaireLayout } from '#/components/shared/QuestionnaireLayout';
import { NFW_PURPOSES_ANSWERS } from '#/constants/questionnaireAnswers';
import { SHOW_NOTIFICATION_NO_METHOD_NFW } from '#/constants/storageKeys';
import { color, spacing } from '#/constants/theme';
import { useBackQuestionnaire } from '#/hooks/useBackQuestionnaire';
import { useFetch } from '#/hooks/useFetch';
import { savedValues } from '#/platform/savedValues';
import type { InterestTopicGroup } from '#/records/employer';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import {
  fetchNfwOnboardingQuestions,
  selectNfwInsights,
} from '#/store/entities/employer/nfwInsights';
import { setQuestionnaireData } from '#/store/entities/questionnaires/questionnaires';
import type { AppThunk } from '#/store/ThunkApi';
import { toggleItem } from '#/utils/lists';
import { ToggleChip } from '../components/ToggleChip';

const CLEARED_ON_BACK = ['topicsInterested'] as const;

const keysOf = ({ items }: InterestTopicGroup) => items.map(({ key }) => key);

const finishWith =
  (topics: string[]): AppThunk =>
  (dispatch, getState) => {
    const { purpose } = getState().questionnaires.postData.data;
    const isTracking = purpose?.includes(NFW_PURPOSES_ANSWERS.HEALTH_TRACKING.value);
    if (!isTracking) {
      attempt('turning off the no-method notice', () =>
        savedValues.set(SHOW_NOTIFICATION_NO_METHOD_NFW, false),
      );
    }
    // Also cleared, in case she went back and took tracking out of her purposes.
    dispatch(
      setQuestionnaireData({ key: 'contraceptiveMethodKey', value: isTracking ? 'NONE' : '' }),
    );
    dispatch(setQuestionnaireData({ key: 'topicsInterested', value: topics }));
    navigate('SCREEN_QUESTIONNAIRE_FINISH');
  };

export function NFWInterestQuestionScreen() {
  const dispatch = useAppDispatch();
  const groups = useAppSelector((state) => selectNfwInsights(state).topicGroups);
  const [chosen, setChosen] = useState<string[]>([]);
  const topics = groups.flatMap(keysOf).filter((key) => chosen.includes(key));
  useBackQuestionnaire(CLEARED_ON_BACK);

  const { isLoading, hasFailed, retry } = useFetch(fetchNfwOnboardingQuestions, {});
  const noTopicsText = hasFailed ? "We couldn't load the topics." : 'No data found';

  function toggleAll(keys: string[]) {
    const others = chosen.filter((key) => !keys.includes(key));
    setChosen(keys.every((key) => chosen.includes(key)) ? others : [...others, ...keys]);
  }

  return (
    <QuestionnaireLayout
      footer={
        <QuestionnaireButton
          title="Continue"
          disabled={topics.length === 0}
          onPress={() => dispatch(finishWith(topics))}
        />
      }
    >
      <Text variant="heading" textAlign="center">
        Which of the following topics interest you?
      </Text>
      <Text variant="small" textAlign="center" color={color.textSecondary} mt={2}>
        This helps us personalize your app experience to suit your interests. Select all that apply
        to you.
      </Text>
      {groups.map((group, index) => (
        <FadeIn key={group.name} delay={index * 100}>
          <Row.LR mt={4}>
            <Text isAutoWrap role="heading" variant="subheading" text={group.name} />
            <ButtonLink
              title="Select all"
              aria-label={`Select all of ${group.name}`}
              onPress={() => toggleAll(keysOf(group))}
            />
          </Row.LR>
          <Row style={styles.chips}>
            {group.items.map(({ key, name }) => (
              <ToggleChip
                key={key}
                title={name}
                isSelected={chosen.includes(key)}
                onPress={() => setChosen(toggleItem(chosen, key))}
              />
            ))}
          </Row>
        </FadeIn>
      ))}
      {groups.length === 0 &&
        (isLoading ? <Loading my={7} /> : <StatusNote text={noTopicsText} onRetry={retry} />)}
    </QuestionnaireLayout>
  );
}

const styles = StyleSheet.create({ chips: { flexWrap: 'wrap', gap: spacing[2] } });
