import type { PropsWithChildren } from 'react';

export type PagerPageProps = PropsWithChildren<{
  isCurrent: boolean;
  /** In a browser, the page takes the focus when it becomes the current one. */
  takesFocus: boolean;
}>;
