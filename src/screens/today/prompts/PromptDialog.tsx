import type { PropsWithChildren } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';

type PromptDialogProps = PropsWithChildren<{ title: string; text: string }>;

/** A title and a text above the controls, which are the only way to close it. */
export const PromptDialog = ({ title, text, children }: PromptDialogProps) => (
  <Overlay label={title} isVisible overlayStyle={promptStyles.box}>
    <ScrollView contentContainerStyle={promptStyles.content}>
      <Text variant="title" textAlign="center" text={title} />
      <Text textAlign="center" text={text} />
      {children}
    </ScrollView>
  </Overlay>
);

export const promptStyles = StyleSheet.create({
  box: { width: 420 },
  content: { gap: spacing[4], padding: spacing[2] },
});
