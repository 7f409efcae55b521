import { DoublePressCover } from './DoublePressCover';
import { FlashMessageOutlet } from './FlashMessageHost';
import type { LayerProps } from './Layer.types';
import { LayerWindow } from './LayerWindow';
import { SecureBlockScreen } from './SecureBlockScreen';

/** Renders above everything on screen, including earlier layers. */
export const Layer = ({ children, ...props }: LayerProps) => (
  <LayerWindow {...props}>
    {children}
    <DoublePressCover />
    <FlashMessageOutlet />
    <SecureBlockScreen />
  </LayerWindow>
);
