import type { PropsWithChildren } from 'react';
import { DoublePressCover } from '#/components/elements/overlays/DoublePressCover';
import { isBrowser } from '#/platform/device';
import { SidePage } from './SidePage';

/** Ignores the second half of the double press that has opened a page. */
export const screenLayout = ({ children }: PropsWithChildren) => (
  <>
    {children}
    {/* A browser tells double clicks apart: see `prepareBrowser`. */}
    {!isBrowser && <DoublePressCover />}
  </>
);

/** For a tab's page, which stays rendered under or beside the open one. */
export const tabScreenLayout = ({ children }: PropsWithChildren) => (
  <SidePage>{screenLayout({ children })}</SidePage>
);
