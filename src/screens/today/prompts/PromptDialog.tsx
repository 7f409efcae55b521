import type { PropsWithChildren } from 'react';
import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';

type PromptDialogProps = PropsWithChildren<{ title: string; text: string }>;

/** A title and a text above the controls, which are the only way to close it. */
export const PromptDialog = ({ title, text, children }: PromptDialogProps) => (
  <TitledDialog title={title} titleVariant="title" isVisible>
    <Text textAlign="center" text={text} />
    {children}
  </TitledDialog>
);
