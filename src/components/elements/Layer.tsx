import { Modal } from 'react-native';
import type { LayerProps } from './Layer.types';

/** Stands above everything on the screen, layers that opened earlier included. */
export const Layer = ({ label, onLeave, children }: LayerProps) => (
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
