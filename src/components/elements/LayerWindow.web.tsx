import { Modal, useWindowDimensions, View } from 'react-native';
import type { LayerProps } from './Layer.types';

/** Ends where a phone's on-screen keyboard begins: browsers lay it over the page. */
export function LayerWindow({ label, onRequestClose, children }: LayerProps) {
  const { height } = useWindowDimensions();
  return (
    <Modal transparent aria-label={label} onRequestClose={onRequestClose}>
      <View style={{ height }}>{children}</View>
    </Modal>
  );
}
