import { Modal } from 'react-native';
import type { LayerProps } from './Layer.types';

export const LayerWindow = ({ label, onRequestClose, children }: LayerProps) => (
  <Modal
    transparent
    statusBarTranslucent
    navigationBarTranslucent
    aria-label={label}
    onRequestClose={onRequestClose}
  >
    {children}
  </Modal>
);
