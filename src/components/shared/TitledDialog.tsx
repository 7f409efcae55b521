import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text, type TextVariant } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';

export type TitledDialogProps = PropsWithChildren<{
  title: string;
  titleVariant?: TextVariant;
  isVisible: boolean;
  /** Without it, the dialog has no close icon and ignores presses beside it. */
  onClose?: () => void;
  /** As in `Overlay`. */
  onBack?: () => void;
  /** Replaces the close icon. */
  corner?: ReactNode;
}>;

/** A dialog box whose content scrolls under its title. */
export const TitledDialog = ({
  title,
  titleVariant = 'heading',
  isVisible,
  onClose,
  onBack,
  corner,
  children,
}: TitledDialogProps) => (
  <Overlay label={title} isVisible={isVisible} onBackdropPress={onClose} onBack={onBack}>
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

const styles = StyleSheet.create({
  // The padding keeps focus outlines inside the scroll area.
  content: { gap: spacing[4], padding: spacing[1] },
});
