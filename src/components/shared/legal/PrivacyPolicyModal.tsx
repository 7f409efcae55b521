import { useJustifiedAlign } from '#/components/elements/text/useJustifiedAlign';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const load = async () => (await import('./privacyPolicy')).privacyPolicy;

export function PrivacyPolicyModal(props: LegalModalProps) {
  const textAlign = useJustifiedAlign();
  return <LegalTextModal title="Privacy Policy" load={load} textAlign={textAlign} {...props} />;
}
