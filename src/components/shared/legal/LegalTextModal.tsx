import { type PropsWithChildren, Suspense } from 'react';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { CloseIcon } from '#/components/elements/CloseIcon';
import { Col } from '#/components/elements/Col';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';

export type LegalModalProps = { isOpen: boolean; onClose: () => void };

/** A bottom sheet with a long, scrolling text. */
export const LegalTextModal = ({
  title,
  isOpen,
  onClose,
  children,
}: PropsWithChildren<LegalModalProps & { title: string }>) => (
  <BottomSheet label={title} height="80%" isOpen={isOpen} onClose={onClose}>
    <Col px="screen" pt={2}>
      <Row.LR>
        <Text variant="title" text={title} />
        <CloseIcon onPress={onClose} />
      </Row.LR>
      <Suspense>{children}</Suspense>
    </Col>
  </BottomSheet>
);
