import type { ReactElement } from 'react';

export type MessageScrollProps = {
  /** Newest first, with a key each. */
  rows: ReactElement[];
  /** What stands above the oldest message. */
  start: ReactElement | undefined;
  onReachStart?: () => void;
  isLoadingStart: boolean;
  /** The latest message, if she has written it. The list then scrolls down to it. */
  latestOwnId?: number;
};
