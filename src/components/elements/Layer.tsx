import { FlashMessageOutlet } from './FlashMessageHost';
import type { LayerProps } from './Layer.types';
import { LayerWindow } from './LayerWindow';
import { SecureBlockScreen } from './SecureBlockScreen';

/** Stands above everything on the screen, layers that opened earlier included. */
export const Layer = ({ children, ...props }: LayerProps) => (
  <LayerWindow {...props}>
    {children}
    <FlashMessageOutlet />
    <SecureBlockScreen />
  </LayerWindow>
);
