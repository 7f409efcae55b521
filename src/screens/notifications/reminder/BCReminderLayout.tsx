import type { ComponentProps } from 'react';
import { Icon } from '#/components/elements/icons/Icon';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';

export const BCReminderLayout = ({ children, ...page }: ComponentProps<typeof Page>) => (
  <Page preset="scroll" py={5} {...page}>
    <Row.C mb={7}>
      <Icon type="image" name="logo-black" width={100} height={44} />
    </Row.C>
    {children}
    <BottomSafeAreaView />
  </Page>
);
