import type { PropsWithChildren } from 'react';
import { FlashMessageOutlet } from './FlashMessageHost';
import { LayerWindow } from './LayerWindow';
import { SecureBlockScreen } from './SecureBlockScreen';

export type LayerProps = PropsWithChildren<{
  /** What a screen reader calls it. */
  label: string;
  /** Escape, the Back button or the screen reader's own gesture asks to close it. */
  onRequestClose: () => void;
}>;

/** Stands above everything on the screen, layers that opened earlier included. */
export const Layer = ({ children, ...props }: LayerProps) => (
  <LayerWindow {...props}>
    {children}
    <FlashMessageOutlet />
    <SecureBlockScreen />
  </LayerWindow>
);
