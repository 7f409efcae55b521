import { Text } from '#/components/elements/text/Text';
import { TitledDialog } from '#/components/shared/TitledDialog';

type MessageModalProps = {
  title: string;
  content: string;
  isVisible: boolean;
  onClose: () => void;
};

export const MessageModal = ({ title, content, isVisible, onClose }: MessageModalProps) => (
  <TitledDialog title={title} titleVariant="subheading" isVisible={isVisible} onClose={onClose}>
    <Text textAlign="center" text={content} />
  </TitledDialog>
);
