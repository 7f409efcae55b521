import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';
import { TitledDialog, type TitledDialogProps } from './TitledDialog';

type ConfirmDialogProps = TitledDialogProps & {
  question: string;
  /** The text of the confirming button; by default the title. */
  confirmTitle?: string;
  onConfirm: () => void;
  loading?: boolean;
};

/** Asks before something is lost. */
export const ConfirmDialog = ({
  question,
  confirmTitle,
  onConfirm,
  loading,
  children,
  ...dialog
}: ConfirmDialogProps) => (
  <TitledDialog {...dialog}>
    <Text textAlign="center" text={question} />
    {children}
    <Text weight="bold" textAlign="center" text="This action cannot be undone" />
    {/* A second press in the middle, or on a list's "Delete", must not confirm. */}
    <Row style={styles.buttons}>
      <Button
        type="outline"
        title="Cancel"
        onPress={dialog.onClose}
        containerStyle={styles.cancel}
      />
      <Button
        title={confirmTitle ?? dialog.title}
        loading={loading}
        onPress={onConfirm}
        containerStyle={styles.confirm}
      />
    </Row>
  </TitledDialog>
);

const styles = StyleSheet.create({
  buttons: { gap: spacing[4] },
  cancel: { flexGrow: 1 },
  confirm: { flexShrink: 1 },
});
