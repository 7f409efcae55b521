import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { QuestionnaireButton } from '#/components/elements/buttons/QuestionnaireButton';
import { Icon } from '#/components/elements/icons/Icon';
import { Text } from '#/components/elements/text/Text';
import { Choices } from '#/components/shared/Choices';
import { QuestionnaireLayout } from '#/components/shared/QuestionnaireLayout';
import { PURPOSE_ANSWERS } from '#/constants/questionnaireAnswers';
import { spacing } from '#/constants/theme';
import { TRACK_VALUES } from '#/constants/trackers';
import { useContMethodKey } from '#/hooks/useContMethodKey';
import { useIsTallScreen } from '#/hooks/useIsTallScreen';
import { trackEvent } from '#/platform/analytics';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { startQuestionnaire } from '#/store/entities/questionnaires/questionnaires';
import { endPeriodIntroduction } from '#/store/entities/users/auth';

const { INTRO_PERIOD_TRACKER, INTRO_CONTRACEPTION } = PURPOSE_ANSWERS;

/** Introduces period tracking to existing users. */
export function PeriodIntroductionScreen() {
  const dispatch = useAppDispatch();
  const isTall = useIsTallScreen();
  const methodKey = useContMethodKey();
  const [trackers, setTrackers] = useState<string[]>([TRACK_VALUES.CONTRACEPTION]);

  const close = () => dispatch(endPeriodIntroduction());
  const submit = () => {
    const hasBoth = trackers.length > 1;
    trackEvent('select_tracker', { trackType: hasBoth ? 'both' : trackers.join() });
    if (!trackers.includes(TRACK_VALUES.PERIOD)) return close();
    const keepBoth = hasBoth && methodKey !== undefined;
    const answers = {
      contraceptiveMethodKey: TRACK_VALUES.PERIOD,
      ...(keepBoth && { keepBoth }),
    };
    dispatch(startQuestionnaire({ isPeriodIntroduction: true, answers }));
    navigate('SCREEN_LAST_PERIOD_QUESTIONNAIRE');
  };

  return (
    <QuestionnaireLayout
      showBackButton={false}
      onClose={close}
      footer={
        <QuestionnaireButton title="Submit" disabled={trackers.length === 0} onPress={submit} />
      }
    >
      <View style={{ gap: spacing[isTall ? 5 : 3] }}>
        <Text variant="title" textAlign="center">
          You can now track periods on the Nolu App!
        </Text>
        <Icon
          type="image"
          name="period-intro"
          width={isTall ? 240 : 120}
          height={isTall ? 180 : 90}
          containerStyle={styles.picture}
        />
        <View>
          <Text role="heading" variant="heading" textAlign="center">
            What would you like to track on this app?
          </Text>
          <Text variant="small" textAlign="center" mt={2}>
            You may select more than one option
          </Text>
        </View>
        <Choices
          columns={[[INTRO_PERIOD_TRACKER, INTRO_CONTRACEPTION]]}
          chosen={trackers}
          onChange={setTrackers}
        />
        <Text variant="small" textAlign="center">
          You can always change this later in your settings.
        </Text>
      </View>
    </QuestionnaireLayout>
  );
}

const styles = StyleSheet.create({ picture: { alignSelf: 'center' } });
