import { DoublePressCover } from './DoublePressCover';
import { FlashMessageOutlet } from './FlashMessageHost';
import type { LayerProps } from './Layer.types';
import { LayerWindow } from './LayerWindow';
import { SecureBlockScreen } from './SecureBlockScreen';

/** Renders above everything on screen, including earlier layers. */
export const Layer = ({ isOpen = true, children, ...props }: LayerProps) => (
  <LayerWindow {...props}>
    {children}
    {/* Also on closing: a second press must not send an emptied form. */}
    <DoublePressCover key={isOpen ? 'opened' : 'closing'} />
    <FlashMessageOutlet />
    <SecureBlockScreen />
  </LayerWindow>
);
