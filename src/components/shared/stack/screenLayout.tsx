import { type PropsWithChildren, Suspense } from 'react';
import { Col } from '#/components/elements/layout/Col';
import { DoublePressCover } from '#/components/elements/overlays/DoublePressCover';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { isBrowser } from '#/platform/device';
import { SidePage } from './SidePage';

/** The usual page background, to avoid a flash when the screen renders. */
const waiting = (
  <Col.X>
    <Wallpaper />
    <ScreenLoading />
  </Col.X>
);

/** Shows a spinner while a screen's chunk loads. */
export const screenLayout = ({ children }: PropsWithChildren) => (
  <Suspense fallback={waiting}>
    {children}
    {/* A browser tells double clicks apart: see `prepareBrowser`. */}
    {!isBrowser && <DoublePressCover />}
  </Suspense>
);

/** The same for a tab's page, which stays rendered under or beside the open one. */
export const tabScreenLayout = ({ children }: PropsWithChildren) => (
  <SidePage>{screenLayout({ children })}</SidePage>
);
