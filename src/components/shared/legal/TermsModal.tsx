import { lazy } from 'react';
import { loadLater } from '#/platform/laterCode';
import { LegalText } from './LegalText';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const Terms = lazy(async () => {
  const { termsOfUse } = await loadLater(() => import('./termsOfUse'));
  return { default: () => <LegalText text={termsOfUse} /> };
});

export const TermsModal = (props: LegalModalProps) => (
  <LegalTextModal title="Terms of Use" {...props}>
    <Terms />
  </LegalTextModal>
);
