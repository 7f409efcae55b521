import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Text } from '#/components/elements/text/Text';
import type { IconName } from '#/constants/IconName';
import { color, spacing } from '#/constants/theme';
import type { ActionButton } from '#/records/actionPlans';
import type { BCQuestionnaireStep } from '#/records/checkIn';

type StepLayoutProps = PropsWithChildren<{
  step: BCQuestionnaireStep;
  icon?: IconName;
  disabled?: boolean;
  isBusy?: boolean;
  onBack?: () => void;
  onAction: (action: ActionButton) => void;
}>;

/** A step's texts around its content, with the server's buttons below. */
export function StepLayout(props: StepLayoutProps) {
  const { step, icon, disabled, isBusy, onBack, onAction, children } = props;
  return (
    <>
      {onBack && (
        <Icon
          name="chevron-back"
          color={color.primary}
          aria-label="Back"
          onPress={onBack}
          containerStyle={styles.back}
        />
      )}
      <ScrollArea contentContainerStyle={styles.content}>
        {icon ? <Icon type="image" name={icon} size={60} containerStyle={styles.icon} /> : null}
        {step.question ? <Text variant="heading" textAlign="center" text={step.question} /> : null}
        {children}
        <SmallText text={step.description} />
      </ScrollArea>
      {step.actions?.map((action) => (
        <Button
          key={action.label}
          mt={3}
          type={action.userAction?.value === 'BACK' ? 'outline' : 'solid'}
          title={action.label}
          disabled={disabled}
          loading={isBusy}
          onPress={() => onAction(action)}
        />
      ))}
    </>
  );
}

export const SmallText = ({ text }: { text?: string }) =>
  text ? <Text color={color.textSecondary} textAlign="center" text={text} /> : null;

const styles = StyleSheet.create({
  back: { alignSelf: 'flex-start' },
  content: { gap: spacing[4], padding: spacing[2] },
  icon: { alignSelf: 'center' },
});
