import { StyleSheet, View } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { CHECK_IN } from '#/constants/notifications';
import { getStatusColors, PROTECTION_STATUS } from '#/constants/statuses';
import { palette } from '#/constants/theme';
import type { ProtectionStatus } from '#/records/protectionStatuses';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { startUsageChange } from '#/store/tracking/setUp';

type GuidelineCardProps = {
  shown: ProtectionStatus;
  isAboutPeriods: boolean;
  /** Whether it links to the explanation of the status. */
  attentionIcon?: boolean;
};

/** Explains the status and what to do next. */
export function GuidelineCard({
  shown: { message, status, question },
  isAboutPeriods,
  attentionIcon = true,
}: GuidelineCardProps) {
  const dispatch = useAppDispatch();
  const explain = () =>
    navigate(
      isAboutPeriods
        ? 'SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION'
        : 'SCREEN_PROTECTION_STATUS_INFO',
    );
  const questions = {
    CHECK_IN: {
      title: 'Answer the check-in',
      onPress: () => navigate('SCREEN_TODAY', { mode: CHECK_IN }),
    },
    USAGE: { title: 'Change how long it lasts', onPress: () => dispatch(startUsageChange()) },
  };

  if (isAboutPeriods && !message?.message) {
    return (
      <Card shadow={false} pa={7} containerStyle={[styles.card, styles.covered]}>
        <Text weight="semiBold" color={palette.white} textAlign="center">
          Please log at least one period cycle to get a report
        </Text>
      </Card>
    );
  }
  const colors =
    getStatusColors((isAboutPeriods ? message : status)?.value) ?? PROTECTION_STATUS.PROTECTED;
  const lines = message?.message?.split('\n') ?? [];
  return (
    <Card shadow={false} pa={5} containerStyle={styles.card}>
      <Row.LRT>
        <View style={styles.status}>
          <Text weight="semiBold">
            {isAboutPeriods ? 'Your cycle is considered to be:' : 'Your protection status is'}
          </Text>
          {message?.label ? (
            <Text role="heading" variant="heading" color={colors.text} text={message.label} />
          ) : null}
        </View>
        {attentionIcon && (
          <Icon
            name="help-circle-outline"
            size={24}
            aria-label="What does this mean?"
            onPress={explain}
          />
        )}
      </Row.LRT>
      {lines.map((line, index) => (
        // The most urgent step comes first.
        <Text key={line} mt={2} weight={index === 0 && lines.length > 1 ? 'semiBold' : undefined}>
          {line}
        </Text>
      ))}
      {question && <Button mt={4} {...questions[question]} />}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { minHeight: 140, backgroundColor: palette.cream },
  covered: { justifyContent: 'center', backgroundColor: 'rgba(0, 0, 0, 0.7)' },
  status: { flexShrink: 1 },
});
