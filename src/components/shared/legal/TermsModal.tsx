import { lazy } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import { LegalText } from './LegalText';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const Terms = lazy(async () => {
  const { termsOfUse } = await loadChunk(() => import('./termsOfUse'));
  return { default: () => <LegalText text={termsOfUse} /> };
});

export const TermsModal = (props: LegalModalProps) => (
  <LegalTextModal title="Terms of Use" {...props}>
    <Terms />
  </LegalTextModal>
);
