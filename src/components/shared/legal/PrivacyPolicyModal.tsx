import { lazy } from 'react';
import { loadLater } from '#/platform/laterCode';
import { LegalText } from './LegalText';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const PrivacyPolicy = lazy(async () => {
  const { privacyPolicy } = await loadLater(() => import('./privacyPolicy'));
  return { default: () => <LegalText text={privacyPolicy} textAlign="justify" /> };
});

export const PrivacyPolicyModal = (props: LegalModalProps) => (
  <LegalTextModal title="Privacy Policy" {...props}>
    <PrivacyPolicy />
  </LegalTextModal>
);
