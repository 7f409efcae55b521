import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Col } from '#/components/elements/layout/Col';
import { LandscapePage } from '#/components/elements/layout/LandscapePage';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { color, palette } from '#/constants/theme';
import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';
import { useRefuseBack } from './useRefuseBack';

type Props = PropsWithChildren<{
  title: string;
  icon: ReactNode;
  text: string;
  orderId?: number;
  footer?: ReactNode;
}>;

/**
 * The page that ends a payment. Its children are a main button, above "Return to Home". Neither is at
 * the foot, where "Pay" was: another press there must not close the page unread.
 */
export function PaymentOutcome({ title, icon, text, orderId, children, footer }: Props) {
  const handleReturnHome = useOpenDoctorChat();
  useRefuseBack();
  return (
    <LandscapePage unsafe={false} isCentred footer={footer}>
      <Col.C pb={7}>
        <Text variant="title" textAlign="center" text={title} />
        <Col.C my={7} style={styles.disc}>
          {icon}
        </Col.C>
        <CenterText color={color.textSecondary} text={text} />
        {orderId !== undefined && <Text weight="semiBold" mt={4} text={`Order #${orderId}`} />}
      </Col.C>
      {children}
      <Button
        title="Return to Home"
        type={children || footer ? 'outline' : 'solid'}
        my={3}
        onPress={handleReturnHome}
      />
    </LandscapePage>
  );
}

const styles = StyleSheet.create({
  disc: { width: 160, height: 160, borderRadius: 80, backgroundColor: palette.white },
});
