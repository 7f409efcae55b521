import type { PropsWithChildren } from 'react';

/** One tab's page. */
export const SidePage = ({ children }: PropsWithChildren) => <>{children}</>;
