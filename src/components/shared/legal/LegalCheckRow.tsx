import { useState } from 'react';
import { CheckRow } from '#/components/elements/CheckRow';
import { Text } from '#/components/elements/Text';
import { TextLink } from '#/components/elements/TextLink';
import { color } from '#/constants/theme';
import { PrivacyPolicyModal } from './PrivacyPolicyModal';
import { TermsModal } from './TermsModal';

type LegalCheckRowProps = {
  /** The text before and after the two links. */
  beginning: string;
  end: string;
  isChecked: boolean;
  onToggle: () => void;
};

/** A consent checkbox with links to the terms and the privacy policy. */
export function LegalCheckRow({ beginning, end, ...box }: LegalCheckRowProps) {
  const [openText, setOpenText] = useState<'privacy' | 'terms'>();
  const close = () => setOpenText(undefined);
  return (
    <>
      <CheckRow label={`${beginning} Privacy Policy and Terms of Use${end}`} {...box}>
        <Text color={color.textSecondary}>
          {`${beginning} `}
          <TextLink text="Privacy Policy" onPress={() => setOpenText('privacy')} />
          {' and '}
          <TextLink text="Terms of Use" onPress={() => setOpenText('terms')} />
          {end}
        </Text>
      </CheckRow>
      <PrivacyPolicyModal isOpen={openText === 'privacy'} onClose={close} />
      <TermsModal isOpen={openText === 'terms'} onClose={close} />
    </>
  );
}
