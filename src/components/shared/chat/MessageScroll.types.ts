import type { ReactElement } from 'react';

export type MessageScrollProps = {
  /** Newest first, with a key each. */
  rows: ReactElement[];
  /** What stands above the oldest message. */
  start: ReactElement | null;
  onReachStart?: () => void;
  /** Scrolls down when it changes. */
  latestOwnId?: number;
};
