import { type PropsWithChildren, Suspense } from 'react';
import { ScreenLoading } from '#/components/elements/ScreenLoading';

/** For every navigator: a page whose code is still on its way shows that it is. */
export const screenLayout = ({ children }: PropsWithChildren) => (
  <Suspense fallback={<ScreenLoading />}>{children}</Suspense>
);
