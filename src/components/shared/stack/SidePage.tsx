import type { PropsWithChildren } from 'react';

/** One of several pages that stand side by side. */
export const SidePage = ({ children }: PropsWithChildren) => <>{children}</>;
