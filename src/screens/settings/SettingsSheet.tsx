import type { ComponentProps } from 'react';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { CloseRow } from '#/components/elements/CloseRow';
import { Col } from '#/components/elements/Col';

/** A bottom sheet with a close icon and the screen's margins. */
export const SettingsSheet = ({ children, ...sheet }: ComponentProps<typeof BottomSheet>) => (
  <BottomSheet {...sheet}>
    <Col px="screen" pb={2}>
      <CloseRow onPress={sheet.onClose} />
      {children}
    </Col>
  </BottomSheet>
);
