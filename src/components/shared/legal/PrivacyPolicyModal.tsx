import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const load = async () => (await import('./privacyPolicy')).privacyPolicy;

export const PrivacyPolicyModal = (props: LegalModalProps) => (
  <LegalTextModal title="Privacy Policy" load={load} textAlign="justify" {...props} />
);
