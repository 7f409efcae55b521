import type { PropsWithChildren } from 'react';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';

/** A scrolling page without a header, with a close icon at the top right. */
export const ClosablePage = ({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) => (
  <Page preset="scroll" unsafe={false} py={5}>
    <CloseRow mb={5} onPress={onClose} />
    {children}
    <BottomSafeAreaView />
  </Page>
);
