import { Button } from '#/components/elements/buttons/Button';
import { TitledDialog } from '#/components/shared/TitledDialog';
import { Paragraphs } from './controls/texts';
import type { Refusal } from './questions/Question';

type Props = Refusal & { isVisible: boolean; onClose: () => void };

/** Says why the service can't go on. Only its button closes it, so that a stray press can't. */
export const RefusalOverlay = ({ title, paragraphs, button, isVisible, onClose }: Props) => (
  <TitledDialog title={title} isVisible={isVisible}>
    <Paragraphs lines={paragraphs} />
    <Button title={button} mt={2} onPress={onClose} />
  </TitledDialog>
);
