import type { PropsWithChildren } from 'react';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { Icon } from '#/components/elements/Icon';
import { Page } from '#/components/elements/Page';
import { Row } from '#/components/elements/Row';

export const BCReminderLayout = ({ children }: PropsWithChildren) => (
  <Page preset="scroll" py={5}>
    <Row.C mb={7}>
      <Icon type="image" name="logo-black" width={100} height={44} />
    </Row.C>
    {children}
    <BottomSafeAreaView />
  </Page>
);
