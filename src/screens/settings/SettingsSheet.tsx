import type { ComponentProps } from 'react';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';

/** A bottom sheet with a close icon and the screen's margins. */
export const SettingsSheet = ({ children, ...sheet }: ComponentProps<typeof BottomSheet>) => (
  <BottomSheet header={<CloseRow px="screen" onPress={sheet.onClose} />} {...sheet}>
    <Col px="screen" pb={2}>
      {children}
    </Col>
  </BottomSheet>
);
