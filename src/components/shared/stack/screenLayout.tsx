import { type PropsWithChildren, Suspense } from 'react';
import { Col } from '#/components/elements/Col';
import { ScreenLoading } from '#/components/elements/ScreenLoading';
import { Wallpaper } from '#/components/elements/Wallpaper';

/** Nearly every page stands on it, so that nothing flashes when the page comes. */
const waiting = (
  <Col.X>
    <Wallpaper />
    <ScreenLoading />
  </Col.X>
);

/** For every navigator: a page whose code is still on its way shows that it is. */
export const screenLayout = ({ children }: PropsWithChildren) => (
  <Suspense fallback={waiting}>{children}</Suspense>
);
