import { useFontScale } from '#/hooks/useFontScale';
import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const load = async () => (await import('./privacyPolicy')).privacyPolicy;

export function PrivacyPolicyModal(props: LegalModalProps) {
  // Justified lines of large text would have wide gaps.
  const textAlign = useFontScale(2) > 1.3 ? 'left' : 'justify';
  return <LegalTextModal title="Privacy Policy" load={load} textAlign={textAlign} {...props} />;
}
