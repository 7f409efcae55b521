import { Button } from '#/components/elements/buttons/Button';
import { Text } from '#/components/elements/text/Text';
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
    <Button title={confirmTitle ?? dialog.title} loading={loading} onPress={onConfirm} />
    <Button type="outline" title="Cancel" onPress={dialog.onClose} />
  </TitledDialog>
);
