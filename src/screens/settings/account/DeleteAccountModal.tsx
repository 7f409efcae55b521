import { Button } from '#/components/elements/buttons/Button';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { SettingsSheet } from '../SettingsSheet';

type DeleteAccountModalProps = {
  isOpen: boolean;
  onClose: () => void;
  onDelete: () => Promise<void>;
};

export function DeleteAccountModal({ isOpen, onClose, onDelete }: DeleteAccountModalProps) {
  const { isBusy, run } = useBusy();

  return (
    <SettingsSheet label="Delete Account" isOpen={isOpen} onClose={onClose}>
      <Text variant="heading" textAlign="center">
        Are you sure you want to delete your account?
      </Text>
      <Text textAlign="center" color={color.textSecondary} mt={4} mb={6}>
        All information, including past orders and any logs that you’ve made will be deleted and you
        will no longer be able to retrieve this information.
      </Text>
      <Button
        variant="white"
        border
        title="Yes, proceed to delete my account"
        loading={isBusy}
        onPress={() => run(onDelete)}
      />
      <Button mt={3} variant="primary" title="Return to settings" onPress={onClose} />
    </SettingsSheet>
  );
}
