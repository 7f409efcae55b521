import type { PropsWithChildren } from 'react';

/** Browsers scroll the focused field into view themselves. */
export const KeyboardAvoider = ({ children }: PropsWithChildren) => <>{children}</>;
