import type { PropsWithChildren } from 'react';
import { Icon } from '#/components/elements/icons/Icon';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { Row } from '#/components/elements/layout/Row';

export const BCReminderLayout = ({ children }: PropsWithChildren) => (
  <LandscapePage py={5}>
    <Row.C mb={7}>
      <Icon type="image" name="logo-black" width={100} height={44} />
    </Row.C>
    {children}
  </LandscapePage>
);
