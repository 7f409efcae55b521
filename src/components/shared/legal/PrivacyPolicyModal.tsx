import { lazy } from 'react';
import { LegalText } from './LegalText';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const PrivacyPolicy = lazy(async () => {
  const { privacyPolicy } = await import('./privacyPolicy');
  return { default: () => <LegalText text={privacyPolicy} textAlign="justify" /> };
});

export const PrivacyPolicyModal = (props: LegalModalProps) => (
  <LegalTextModal title="Privacy Policy" {...props}>
    <PrivacyPolicy />
  </LegalTextModal>
);
