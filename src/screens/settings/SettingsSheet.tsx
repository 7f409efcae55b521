import type { ComponentProps } from 'react';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { CloseIcon } from '#/components/elements/CloseIcon';
import { Col } from '#/components/elements/Col';
import { Row } from '#/components/elements/Row';

/** A bottom sheet with a close icon and the screen's margins. */
export const SettingsSheet = ({ children, ...sheet }: ComponentProps<typeof BottomSheet>) => (
  <BottomSheet {...sheet}>
    <Col px="screen" pb={2}>
      <Row.R>
        <CloseIcon onPress={sheet.onClose} />
      </Row.R>
      {children}
    </Col>
  </BottomSheet>
);
