import { StyleSheet, View } from 'react-native';
import { Card } from '#/components/elements/Card';
import { Icon } from '#/components/elements/Icon';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { PROTECTION_STATUS } from '#/constants/statuses';
import { palette } from '#/constants/theme';
import { navigate } from '#/navigation/navigate';
import type { ProtectionStatus } from '#/store/entities/protectionStatuses/types';

type GuidelineCardProps = Pick<ProtectionStatus, 'message'> & { isAboutPeriods: boolean };

/** Explains the status and what to do next. */
export function GuidelineCard({ message, isAboutPeriods }: GuidelineCardProps) {
  const explain = () =>
    navigate(
      isAboutPeriods
        ? 'SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION'
        : 'SCREEN_PROTECTION_STATUS_INFO',
    );

  if (isAboutPeriods && !message?.message) {
    return (
      <Card shadow={false} pa={7} containerStyle={[styles.card, styles.empty]}>
        <Icon type="image" name="period-tracker" size={50} />
        <Text weight="semiBold" textAlign="center" mt={4}>
          Please log at least one period cycle to get a report
        </Text>
      </Card>
    );
  }
  const lines = message?.message?.split('\n') ?? [];
  return (
    <Card shadow={false} pa={5} containerStyle={styles.card}>
      <Row.LRT>
        <View style={styles.status}>
          <Text weight="semiBold">
            {isAboutPeriods ? 'Your cycle is considered to be:' : 'Your protection status is'}
          </Text>
          <Text variant="heading" color={PROTECTION_STATUS[message?.value ?? 'PROTECTED'].text}>
            {message?.label}
          </Text>
        </View>
        <Icon
          name="help-circle-outline"
          size={24}
          aria-label="What does this mean?"
          onPress={explain}
        />
      </Row.LRT>
      {lines.map((line, index) => (
        // The most urgent step comes first.
        <Text key={line} mt={2} weight={index === 0 && lines.length > 1 ? 'semiBold' : undefined}>
          {line}
        </Text>
      ))}
    </Card>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: palette.cream },
  empty: { alignItems: 'center' },
  status: { flexShrink: 1 },
});
