import type { PropsWithChildren } from 'react';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';

/** A scrolling page without a header, with a close icon at the top right. */
export const ClosablePage = ({ onClose, children }: PropsWithChildren<{ onClose: () => void }>) => (
  <LandscapePage unsafe={false} py={5}>
    <CloseRow mb={5} onPress={onClose} />
    {children}
  </LandscapePage>
);
