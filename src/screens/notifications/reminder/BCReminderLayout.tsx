import type { ComponentProps } from 'react';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Icon } from '#/components/elements/Icon';
import { Page } from '#/components/elements/Page';
import { Row } from '#/components/elements/Row';

export const BCReminderLayout = ({ children, ...page }: ComponentProps<typeof Page>) => (
  <Page preset="scroll" py={5} {...page}>
    <Row.C mb={7}>
      <Icon type="image" name="logo-black" width={100} height={44} />
    </Row.C>
    {children}
    <BottomSafeAreaView />
  </Page>
);
