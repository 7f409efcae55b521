import type { PropsWithChildren } from 'react';
import { FlashMessageSpot } from './FlashMessageHost';
import { LayerWindow } from './LayerWindow';
import { SecureBlockScreen } from './SecureBlockScreen';

export type LayerProps = PropsWithChildren<{
  /** What a screen reader calls it. */
  label: string;
  /** Escape, the Back button or the screen reader's own gesture asks to close it. */
  onLeave: () => void;
}>;

/** Stands above everything on the screen, layers that opened earlier included. */
export const Layer = ({ children, ...props }: LayerProps) => (
  <LayerWindow {...props}>
    {children}
    <FlashMessageSpot />
    <SecureBlockScreen />
  </LayerWindow>
);
