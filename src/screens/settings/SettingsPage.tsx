import type { ComponentProps } from 'react';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Page } from '#/components/elements/Page';

export const SettingsPage = ({ children, ...page }: ComponentProps<typeof Page>) => (
  <Page preset="scroll" py={5} {...page}>
    {children}
    <BottomSafeAreaView />
  </Page>
);
