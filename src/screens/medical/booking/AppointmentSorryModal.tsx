import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';

type Props = { isVisible: boolean; onClose: () => void; onSelectAnother: () => void };

export const AppointmentSorryModal = ({ isVisible, onClose, onSelectAnother }: Props) => (
  <Overlay
    label="We're sorry"
    isVisible={isVisible}
    onBackdropPress={onClose}
    overlayStyle={styles.box}
  >
    <ScrollArea contentContainerStyle={styles.content}>
      <Text variant="heading" textAlign="center" text="We're sorry" />
      <CenterText weight="semiBold" text="This slot is no longer available" />
      <CenterText text=" Someone else has booked this slot at the same time as you. Click the button below to select another slot." />
      <Button title="Select another slot" mt={2} onPress={onSelectAnother} />
    </ScrollArea>
  </Overlay>
);

const styles = StyleSheet.create({
  box: { width: 320, padding: 0 },
  content: { gap: spacing[4], padding: spacing[7] },
});
