import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { useJustifiedAlign } from '#/components/elements/text/useJustifiedAlign';
import { LegalText } from '#/components/shared/legal/LegalText';
import type { LegalModalProps } from '#/components/shared/legal/LegalTextModal';
import { disclaimer } from './disclaimer';

export const DISCLAIMER_TITLE = 'Doctor Chats\nDisclaimer & Terms of Use';

/** The doctor chat's disclaimer and the telehealth consent. */
export function TermsOfUseModal(props: LegalModalProps) {
  const textAlign = useJustifiedAlign();
  return (
    <BottomSheet
      label="Doctor Chats Disclaimer & Terms of Use"
      header={<CloseRow px="screen" onPress={props.onClose} />}
      height="90%"
      {...props}
    >
      <Col px="screen">
        <Text variant="subtitle" textAlign="center" text={DISCLAIMER_TITLE} />
        <Text weight="bold" textAlign="center" my={4} text="Last modified 27 June 2022" />
        <Text textAlign="center">
          These terms are to be read in conjunction with the Nolu Terms of Use.
        </Text>
        <LegalText text={disclaimer} textAlign={textAlign} />
      </Col>
    </BottomSheet>
  );
}
