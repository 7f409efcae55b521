import { Modal } from 'react-native';
import type { LayerProps } from './Layer';

export const LayerWindow = ({ label, onLeave, children }: LayerProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    aria-label={label}
    onRequestClose={onLeave}
  >
    {children}
  </Modal>
);
