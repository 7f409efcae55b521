import { StyleSheet } from 'react-native';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';

type MessageModalProps = {
  title: string;
  content: string;
  isVisible: boolean;
  onClose: () => void;
};

export const MessageModal = ({ title, content, isVisible, onClose }: MessageModalProps) => (
  <Overlay label={title} isVisible={isVisible} onBackdropPress={onClose} overlayStyle={styles.box}>
    <ScrollArea>
      <Text variant="subheading" textAlign="center" mt={2} text={title} />
      <Text variant="small" textAlign="center" my={3} style={styles.content} text={content} />
    </ScrollArea>
  </Overlay>
);

const styles = StyleSheet.create({ box: { width: '90%' }, content: { lineHeight: 20 } });
