import { ScrollView, StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import type { Cycle } from '#/store/entities/cycles/types';
import { cycleTitle } from './cycleTitle';

type ConfirmDeleteCycleModalProps = {
  cycle: Cycle;
  isVisible: boolean;
  onClose: () => void;
  onDelete: (cycle: Cycle) => void;
  loading: boolean;
};

export const ConfirmDeleteCycleModal = ({
  cycle,
  isVisible,
  onClose,
  onDelete,
  loading,
}: ConfirmDeleteCycleModalProps) => (
  <Overlay
    label="Delete Cycle History"
    isVisible={isVisible}
    onBackdropPress={onClose}
    overlayStyle={styles.box}
  >
    <CloseRow onPress={onClose} />
    <ScrollView>
      <Text variant="heading" textAlign="center">
        Delete Cycle History
      </Text>
      <Text textAlign="center" mt={4}>
        Are you sure you want to delete your cycle history permanently?
      </Text>
      <Text weight="semiBold" textAlign="center" mt={4}>
        {cycleTitle(cycle)}
      </Text>
      <Text weight="bold" textAlign="center" my={4}>
        This action cannot be undone
      </Text>
      <Button title="Delete" loading={loading} onPress={() => onDelete(cycle)} />
      <Button type="outline" title="Cancel" disabled={loading} onPress={onClose} mt={3} />
    </ScrollView>
  </Overlay>
);

const styles = StyleSheet.create({ box: { width: '90%' } });
