import type { PropsWithChildren } from 'react';

export type LayerProps = PropsWithChildren<{
  /** Accessibility label. */
  label: string;
  /** Set to false while it closes. */
  isOpen?: boolean;
  /** Called on Escape, the Back button or the screen reader's escape gesture. */
  onRequestClose: () => void;
}>;
