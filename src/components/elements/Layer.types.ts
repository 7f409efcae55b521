import type { PropsWithChildren } from 'react';

export type LayerProps = PropsWithChildren<{
  /** What a screen reader calls it. */
  label: string;
  /** Escape, the Back button or the screen reader's own gesture asks to close it. */
  onRequestClose: () => void;
}>;
