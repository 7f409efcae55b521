import type { PropsWithChildren } from 'react';
import { BottomSafeAreaView } from '#/components/elements/BottomSafeAreaView';
import { CloseIcon } from '#/components/elements/CloseIcon';
import { Page } from '#/components/elements/Page';
import { Row } from '#/components/elements/Row';

/** A scrolling page without a header, with a close icon at the top right. */
export const ClosablePage = ({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) => (
  <Page preset="scroll" unsafe={false} py={5}>
    <Row.R mb={5}>
      <CloseIcon onPress={onClose} />
    </Row.R>
    {children}
    <BottomSafeAreaView />
  </Page>
);
