import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { spacing } from '#/constants/theme';
import type { MedicalQuestionnaireItem } from '#/records/medical';
import { navigate } from '#/routing/navigate';
import { Paragraphs, Subheading } from '../controls/texts';
import { useMedicalStack } from '../useMedicalStack';

const SPEAK_WITH_CARE_TEAM = 'SPEAK_WITH_CARE_TEAM';

type Props = { entry: MedicalQuestionnaireItem; visible: boolean; onClose: () => void };

/** Offers the care team or a new request when there is no earlier purchase to refill. */
export function PurchaseNotFoundModal({ entry, visible, onClose }: Props) {
  const stack = useMedicalStack();
  const title = entry.questions?.default;

  function press(value: string) {
    onClose();
    if (value === 'PROCEED') stack.resetTo('STACK_BIRTH_CONTROL_REQUEST');
    if (value === SPEAK_WITH_CARE_TEAM) {
      navigate('SCREEN_TODAY', { shouldDisplayLiveChat: true, timeout: 1000 });
    }
  }

  return (
    <Overlay label={title ?? 'Purchase not found'} isVisible={visible}>
      <CloseRow onPress={onClose} />
      <ScrollView alwaysBounceVertical={false} contentContainerStyle={styles.content}>
        <Subheading text={title} />
        <Paragraphs lines={entry.descriptions?.default} />
        {entry.actions?.map(({ label, value }) => (
          <Button
            key={value}
            title={label}
            type={value === SPEAK_WITH_CARE_TEAM ? 'outline' : 'solid'}
            onPress={() => press(value)}
          />
        ))}
      </ScrollView>
    </Overlay>
  );
}

const styles = StyleSheet.create({ content: { gap: spacing[4], padding: spacing[1] } });
