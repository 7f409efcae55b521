import type { TextStyle } from 'react-native';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import { Text } from '#/components/elements/text/Text';
import { useChunk } from '#/hooks/useChunk';
import { FetchStatus } from '../FetchStatus';
import { LegalText } from './LegalText';

export type LegalModalProps = { isOpen: boolean; onClose: () => void };

type LazyTextProps = { load: () => Promise<string>; textAlign?: TextStyle['textAlign'] };

/** A bottom sheet with a long, scrolling text that is loaded when the sheet opens. */
export const LegalTextModal = ({
  title,
  isOpen,
  onClose,
  ...text
}: LegalModalProps & LazyTextProps & { title: string }) => (
  <BottomSheet
    label={title}
    header={
      <Row.LR px="screen" pt={2}>
        <Text variant="title" isAutoWrap text={title} />
        <CloseIcon onPress={onClose} />
      </Row.LR>
    }
    height="80%"
    isOpen={isOpen}
    onClose={onClose}
  >
    <Col px="screen">
      <LazyText {...text} />
    </Col>
  </BottomSheet>
);

/** Handles its own failure, because an error boundary would drop the form behind the sheet. */
function LazyText({ load, textAlign }: LazyTextProps) {
  const { code: text, ...fetch } = useChunk(load);
  return (
    <FetchStatus fetch={fetch} failedText="We couldn't load this text.">
      {text && <LegalText text={text} textAlign={textAlign} />}
    </FetchStatus>
  );
}
