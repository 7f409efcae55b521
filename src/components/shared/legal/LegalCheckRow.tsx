import { useState } from 'react';
import { CheckRow } from '#/components/elements/fields/CheckRow';
import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { color } from '#/constants/theme';
import { PrivacyPolicyModal } from './PrivacyPolicyModal';
import { TermsModal } from './TermsModal';

type LegalCheckRowProps = {
  /** The text before and after the two links. */
  beginning: string;
  end: string;
  isTermsFirst?: boolean;
  isChecked: boolean;
  onToggle: () => void;
};

const TITLES = { privacy: 'Privacy Policy', terms: 'Terms of Use' };

/** A consent checkbox with links to the terms and the privacy policy. */
export function LegalCheckRow({ beginning, end, isTermsFirst, ...box }: LegalCheckRowProps) {
  const [openText, setOpenText] = useState<'privacy' | 'terms'>();
  const close = () => setOpenText(undefined);
  const first = isTermsFirst ? 'terms' : 'privacy';
  const second = isTermsFirst ? 'privacy' : 'terms';
  return (
    <>
      <CheckRow label={`${beginning} ${TITLES[first]} and ${TITLES[second]}${end}`} {...box}>
        <Text color={color.textSecondary}>
          {`${beginning} `}
          <TextLink text={TITLES[first]} onPress={() => setOpenText(first)} />
          {' and '}
          <TextLink text={TITLES[second]} onPress={() => setOpenText(second)} />
          {end}
        </Text>
      </CheckRow>
      <PrivacyPolicyModal isOpen={openText === 'privacy'} onClose={close} />
      <TermsModal isOpen={openText === 'terms'} onClose={close} />
    </>
  );
}
