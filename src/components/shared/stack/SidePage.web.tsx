import { useIsFocused } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';

/** The browser's Tab key would go on into the pages that lie beside the screen. */
export const SidePage = ({ children }: PropsWithChildren) => (
  <div inert={!useIsFocused()} style={{ display: 'flex', flexDirection: 'column', flex: 1 }}>
    {children}
  </div>
);
