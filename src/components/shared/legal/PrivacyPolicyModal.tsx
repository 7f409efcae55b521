import { lazy } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import { LegalText } from './LegalText';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const PrivacyPolicy = lazy(async () => {
  const { privacyPolicy } = await loadChunk(() => import('./privacyPolicy'));
  return { default: () => <LegalText text={privacyPolicy} textAlign="justify" /> };
});

export const PrivacyPolicyModal = (props: LegalModalProps) => (
  <LegalTextModal title="Privacy Policy" {...props}>
    <PrivacyPolicy />
  </LegalTextModal>
);
