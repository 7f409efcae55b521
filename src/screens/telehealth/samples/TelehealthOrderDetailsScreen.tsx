import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { TextLink } from '#/components/elements/text/TextLink';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { color, spacing } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { showChatDialog } from '#/platform/liveChat';
import { navigate } from '#/routing/navigate';
import { formatAs } from '#/utils/dates';
import { OrderInfoCard, type OrderItem } from './OrderInfoCard';
import { PaymentMethodCard } from './PaymentMethodCard';
import { ShippingCard } from './ShippingCard';

const SAMPLE_ITEMS: OrderItem[] = [
  { icon: 'pill-bottle', label: 'Daily Probiotic', qty: 1, price: 30 },
  { icon: 'pill-bottle', label: 'Cranberry Capsules', qty: 1, price: 25 },
];

/** A sample order: only its number comes from the route. */
export function TelehealthOrderDetailsScreen() {
  const orderNumber = useParams<'SCREEN_TELEHEALTH_ORDER_DETAILS'>()?.orderNumber ?? '';

  return (
    <Page preset="scroll" py={4}>
      <Row.LR>
        <SectionTitle text={`Order #${orderNumber}`} />
        <TextLink
          text="Order Status"
          color={color.textSecondary}
          onPress={() => navigate('SCREEN_TELEHEALTH_ORDER_STATUS', { orderNumber })}
        />
      </Row.LR>
      <OrderInfoCard orderItems={SAMPLE_ITEMS} discount={5} tax={4} shippingFee={8} />
      <SectionTitle mt={6}>Shipping Address</SectionTitle>
      <ShippingCard
        address="12 Orchid Walk, Singapore 018956"
        bottomComponent={
          <Text
            variant="small"
            color={color.textSecondary}
            text={`Delivered on: ${formatAs('DD/MM/YY', new Date())}`}
          />
        }
      />
      <SectionTitle mt={6}>Payment Method</SectionTitle>
      <PaymentMethodCard cardType="Debit card" cardNumber="0000000000004242" />
      <Row mt={6} style={styles.buttons}>
        <Button
          title="Speak to Care Team"
          type="outline"
          onPress={showChatDialog}
          containerStyle={styles.button}
        />
        <Button title="Order Again" containerStyle={styles.button} />
      </Row>
    </Page>
  );
}

const styles = StyleSheet.create({
  buttons: { flexWrap: 'wrap', gap: spacing[4] },
  button: { flexGrow: 1 },
});
