import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { CloseIcon } from '#/components/elements/buttons/CloseIcon';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { BottomSheet } from '#/components/elements/overlays/BottomSheet';
import type { IconName } from '#/constants/IconName';
import { spacing } from '#/constants/theme';

type LogModalProps = PropsWithChildren<{
  label: string;
  picture: IconName;
  /** A button that stays at the foot, where the log sheet has its own: a second press there must not log. */
  footer?: ReactNode;
  isOpen: boolean;
  onClose: () => void;
}>;

/** A sheet with a picture, opened on top of the log sheet. */
export const LogModal = ({ label, picture, footer, children, ...sheet }: LogModalProps) => (
  <BottomSheet
    label={label}
    isDraggable={false}
    footer={
      footer && (
        <Col px="screen" pt={1}>
          {footer}
        </Col>
      )
    }
    {...sheet}
  >
    <Col px="screen" style={styles.content}>
      <Icon type="image" name={picture} size={60} containerStyle={styles.picture} />
      {children}
      <CloseIcon onPress={sheet.onClose} containerStyle={styles.close} />
    </Col>
  </BottomSheet>
);

const styles = StyleSheet.create({
  content: { gap: spacing[5] },
  picture: { alignSelf: 'center' },
  close: { position: 'absolute', top: 0, right: spacing[5] },
});
