import type { PropsWithChildren } from 'react';
import { BottomSheet } from '#/components/elements/BottomSheet';
import { Col } from '#/components/elements/Col';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { color, spacing } from '#/constants/theme';

type LogModalProps = PropsWithChildren<{
  label: string;
  picture: IconName;
  isOpen: boolean;
  onClose: () => void;
  height?: `${number}%`;
}>;

/** A sheet over the log sheet, with a picture of what it is about. */
export const LogModal = ({ label, picture, children, ...sheet }: LogModalProps) => (
  <BottomSheet label={label} isDraggable={false} {...sheet}>
    <Col px="screen" style={{ gap: spacing[5] }}>
      <Icon
        name="close"
        color={color.text}
        aria-label="Close"
        onPress={sheet.onClose}
        containerStyle={{ alignSelf: 'flex-end' }}
      />
      <Icon type="image" name={picture} size={60} containerStyle={{ alignSelf: 'center' }} />
      {children}
    </Col>
  </BottomSheet>
);
