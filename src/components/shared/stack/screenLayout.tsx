import type { PropsWithChildren } from 'react';
import { DoublePressCover } from '#/components/elements/overlays/DoublePressCover';
import { isBrowser } from '#/platform/device';
import { SidePage } from './SidePage';

export const screenLayout = ({ children }: PropsWithChildren) => (
  <>
    {children}
    {/* A browser tells double clicks apart: see `prepareBrowser`. */}
    {!isBrowser && <DoublePressCover />}
  </>
);

/** The same for a tab's page, which stays rendered under or beside the open one. */
export const tabScreenLayout = ({ children }: PropsWithChildren) => (
  <SidePage>{screenLayout({ children })}</SidePage>
);
