import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text, type TextVariant } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';

type CommunityDialogProps = PropsWithChildren<{
  title: string;
  titleVariant?: TextVariant;
  isVisible: boolean;
  /** Without it, the dialog has no close icon and ignores presses beside it. */
  onClose?: () => void;
  /** Replaces the close icon. */
  corner?: ReactNode;
}>;

export const CommunityDialog = ({
  title,
  titleVariant = 'heading',
  isVisible,
  onClose,
  corner,
  children,
}: CommunityDialogProps) => (
  <Overlay label={title} isVisible={isVisible} onBackdropPress={onClose} overlayStyle={styles.box}>
    {corner ?? (onClose && <CloseRow onPress={onClose} />)}
    <ScrollArea
      alwaysBounceVertical={false}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
    >
      <Text variant={titleVariant} textAlign="center" text={title} />
      {children}
    </ScrollArea>
  </Overlay>
);

type ConfirmDialogProps = CommunityDialogProps & {
  question: string;
  onConfirm: () => void;
  loading?: boolean;
};

/** Asks before something is lost. The title is also the text of the confirming button. */
export const ConfirmDialog = ({
  question,
  onConfirm,
  loading,
  children,
  ...dialog
}: ConfirmDialogProps) => (
  <CommunityDialog {...dialog}>
    <Text textAlign="center" text={question} />
    {children}
    <Text weight="bold" textAlign="center" text="This action cannot be undone" />
    <Button title={dialog.title} loading={loading} onPress={onConfirm} />
    <Button type="outline" title="Cancel" onPress={dialog.onClose} />
  </CommunityDialog>
);

const styles = StyleSheet.create({
  box: { width: 400 },
  // The padding keeps focus outlines inside the scroll area.
  content: { gap: spacing[4], padding: spacing[1] },
});
