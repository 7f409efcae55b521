import type { PropsWithChildren } from 'react';

/** One page of a tab pager. */
export const SidePage = ({ children }: PropsWithChildren) => <>{children}</>;
