import type { PropsWithChildren } from 'react';

/** A browser scrolls a field clear of the keyboard by itself. */
export const KeyboardAvoider = ({ children }: PropsWithChildren) => <>{children}</>;
