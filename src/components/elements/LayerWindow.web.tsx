import { Modal, useWindowDimensions, View } from 'react-native';
import type { LayerProps } from './Layer.types';

/** Sized to end above the on-screen keyboard, which mobile browsers overlay on the page. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const { height } = useWindowDimensions();
  return (
    <Modal transparent aria-label={label} onRequestClose={onRequestClose}>
      <View style={{ height }}>{children}</View>
    </Modal>
  );
}
