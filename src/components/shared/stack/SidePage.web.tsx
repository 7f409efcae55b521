import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

/** Keeps keyboard focus out of a page that is covered or off screen. */
export const SidePage = ({ children }: PropsWithChildren) => (
  <div
    inert={!useIsFocused()}
    style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0 }}
  >
    {children}
  </div>
);
