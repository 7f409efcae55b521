import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';
import { Paragraphs } from './controls/texts';
import type { Refusal } from './questions/Question';

type Props = Refusal & { isVisible: boolean; onClose: () => void };

/** Says why the service can't go on. Only its button closes it, so that a stray press can't. */
export const RefusalOverlay = ({ title, paragraphs, button, isVisible, onClose }: Props) => (
  <Overlay label={title} isVisible={isVisible} overlayStyle={styles.box}>
    <ScrollArea alwaysBounceVertical={false} contentContainerStyle={styles.content}>
      <Text variant="heading" textAlign="center" text={title} />
      <Paragraphs lines={paragraphs} />
    </ScrollArea>
    <Button title={button} mt={6} onPress={onClose} />
  </Overlay>
);

const styles = StyleSheet.create({
  box: { width: 320, padding: spacing[7] },
  content: { gap: spacing[4] },
});
