import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon } from '#/components/elements/icons/Icon';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import { type FirstDayAnswer, nextAnswer } from './activityForm';
import { PeriodNoticeModal } from './PeriodNoticeModal';

type FirstDayQuestionProps = {
  answer: FirstDayAnswer;
  onChange: (answer: FirstDayAnswer) => void;
};

/** The answer determines when a new pack starts to protect. */
export function FirstDayQuestion({ answer, onChange }: FirstDayQuestionProps) {
  const [isExplained, setIsExplained] = useState(false);
  const question = 'First day of your period?';

  return (
    <Row.LR style={styles.card}>
      <View style={styles.question}>
        <Text weight="semiBold">{question}</Text>
        <Touchable onPress={() => setIsExplained(true)} style={styles.more}>
          <Icon type="image" name="notice" size={16} />
          <Text variant="small" weight={500} color={color.textLighter}>
            More Info
          </Text>
        </Touchable>
      </View>
      <Touchable
        aria-label={`${question} ${answer.label}`}
        onPress={() => onChange(nextAnswer(answer))}
        hitSlop={20}
        style={styles.answer}
      >
        <Text weight="semiBold" color={color.textLighter}>
          {answer.label}
        </Text>
        <Icon name="swap-vertical" size={16} />
      </Touchable>
      <PeriodNoticeModal isOpen={isExplained} onClose={() => setIsExplained(false)} />
    </Row.LR>
  );
}

const styles = StyleSheet.create({
  card: {
    gap: spacing[4],
    marginTop: spacing[4],
    padding: spacing[4],
    borderRadius: 10,
    backgroundColor: color.secondaryBackground,
  },
  question: { flexShrink: 1 },
  more: { flexDirection: 'row', alignItems: 'center', gap: spacing[1], minHeight: 32 },
  answer: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacing[1],
    minWidth: 96,
    minHeight: 44,
    borderRadius: 10,
    backgroundColor: palette.white,
  },
});
