import { type LegalModalProps, LegalTextModal } from './LegalTextModal';

const load = async () => (await import('./termsOfUse')).termsOfUse;

export const TermsModal = (props: LegalModalProps) => (
  <LegalTextModal title="Terms of Use" load={load} {...props} />
);
