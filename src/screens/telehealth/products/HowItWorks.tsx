import { StyleSheet } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Strip } from '#/components/elements/lists/Strip';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { SectionTitle } from '#/components/shared/SectionTitle';
import type { IconName } from '#/constants/IconName';
import { color, spacing } from '#/constants/theme';

type Step = [label: string, description: string, icon: IconName];

const STANDARD: Step[] = [
  ['You Tell Us', 'Fill in our health questionnaire and see a doctor.', 'phone-text'],
  ['We Review', 'Our doctor will evaluate your needs and issue a prescription.', 'phone-search'],
];

const WORKS_CARDS: Partial<Record<string, Step[]>> = {
  standard: STANDARD,
  test: [
    [
      'You Tell Us',
      'Fill in our health form & select a location for your sample collection.',
      'phone-text',
    ],
    [
      'We Review',
      'Our doctor reviews your responses, schedules your test & appointment.',
      'phone-search',
    ],
    [
      'We Collect',
      'A phlebotomist takes your blood and if needed, provide tools for self-collection.',
      'we-collect',
    ],
    [
      'We Review',
      'Get results in 7 days. Speak with a doctor & explore treatment options (if needed).',
      'you-receive-telehealth',
    ],
  ],
  supreme: [
    ...STANDARD,
    ['We Deliver', 'We deliver your medication in discreet, unbranded packaging.', 'we-collect'],
    [
      'We Support',
      'We’re here to answer questions & support your healthcare journey',
      'you-receive-telehealth',
    ],
  ],
};

export function HowItWorks({ kind = '' }: { kind?: string }) {
  const width = 158 * useFontScale(1.7);
  const steps = WORKS_CARDS[kind];
  if (!steps) return null;
  return (
    <>
      <SectionTitle mt={6}>How it Works</SectionTitle>
      <Strip>
        {steps.map(([label, description, icon]) => (
          <Card key={description} shadow={false} width={width} containerStyle={styles.step}>
            <Icon type="image" name={icon} size={44} />
            <Text weight="semiBold" text={label} />
            <Text variant="small" color={color.textSecondary} text={description} />
          </Card>
        ))}
      </Strip>
    </>
  );
}

const styles = StyleSheet.create({
  step: {
    alignItems: 'flex-start',
    gap: spacing[1],
    backgroundColor: color.secondaryBackground,
  },
});
