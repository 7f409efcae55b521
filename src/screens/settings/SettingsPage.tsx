import type { ComponentProps } from 'react';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';

export const SettingsPage = ({ children, ...page }: ComponentProps<typeof Page>) => (
  <Page preset="scroll" py={5} {...page}>
    {children}
    <BottomSafeAreaView />
  </Page>
);
