import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { Button } from '#/components/elements/buttons/Button';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Page } from '#/components/elements/layout/Page';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { PHILIPPINES_COUNTRY_CODE, SINGAPORE_COUNTRY_CODE } from '#/constants/countries';
import { color, palette, spacing } from '#/constants/theme';
import { useBusy } from '#/hooks/useBusy';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import { useTabState } from '#/hooks/useTabState';
import { trackEvent } from '#/platform/analytics';
import type { CreditCheckout } from '#/records/doctorChats';
import { navigate, navigateWhenReady, rememberPage } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import {
  checkoutPurchaseCredit,
  createPayment,
  fetchOrder,
  forgetOpenOrder,
  getListPaymentMethod,
  getOpenOrderId,
} from '#/store/entities/doctorChats/payments';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestFailed, requestOK } from '#/store/results';
import { PaymentMethods } from './PaymentMethods';
import { PaymentModal } from './PaymentModal';

type CardCharge = { orderId: number; clientSecret: string };

const priceIn = (cart: CreditCheckout | undefined, amount: CreditCheckout['total']) =>
  `${cart?.currencySymbol ?? ''}${amount ?? ''}`;

const CartCard = ({ cart }: { cart: CreditCheckout }) => (
  <Card mb={5}>
    {cart.products.map(({ id, messageCount = '', price }) => (
      <Row.L key={id}>
        <Icon type="image" name="purchase-msg-product" width={75} height={65} />
        <Row.LR ml={2} style={styles.product}>
          <Col style={styles.name}>
            <Text weight="semiBold" text="Doctor Messages" />
            <Text variant="small" color={color.textSecondary} text={`Quantity: ${messageCount}`} />
          </Col>
          <Text text={priceIn(cart, price)} />
        </Row.LR>
      </Row.L>
    ))}
    <Divider my={4} />
    <Row.LR>
      <Text text={cart.taxLabel} />
      <Text text={priceIn(cart, cart.tax)} />
    </Row.LR>
    <Divider my={4} />
    <Row.LR>
      <Text weight="bold" text="Total" />
      <Text weight="bold" text={priceIn(cart, cart.total)} />
    </Row.LR>
  </Card>
);

export function Checkout() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { isBusy, run } = useBusy();
  const { country } = useAppSelector(getCurrentUser);
  const methods = useAppSelector(getListPaymentMethod);
  const selectedPackage = useParams<'SCREEN_DC_CHECKOUT'>()?.selectedPackage;
  const [chosenKey, setChosenKey] = useState<string>();
  const [charge, setCharge] = useState<CardCharge>();
  /** The order that she may have paid by card, or 0. A reload would lose the response. */
  const [paidId, setPaidId] = useTabState('paid order', () => 0);
  const openId = useAppSelector(getOpenOrderId);
  const method = methods?.find(({ key }) => key === chosenKey) ?? methods?.[0];
  const products = (selectedPackage?.products ?? []).map(({ id }) => ({
    id,
    quantity: 1 as const,
  }));
  const { result } = useFetch(
    checkoutPurchaseCredit,
    products.length > 0 && { data: { products } },
  );
  const isPriced = result && requestOK(result, checkoutPurchaseCredit) && result.payload.products;
  const cart = isPriced ? result.payload : selectedPackage;
  const totalPrice = priceIn(cart, cart?.total);

  // The way leads on to this order's status and not back to a new charge.
  useEffect(() => {
    if (charge || !paidId) return;
    setPaidId(0);
    navigateWhenReady('SCREEN_PAYMENT_STATUS', { orderId: paidId });
  }, [charge, paidId, setPaidId]);

  async function onPressCheckout() {
    trackEvent('payment_method', { payment_name: method?.name });
    const isPageOpen = rememberPage();
    if (openId) {
      const earlier = await inBackground(() => dispatch(fetchOrder({ orderId: openId })));
      if (!isPageOpen()) return;
      const mayHavePaid =
        (requestOK(earlier, fetchOrder) && earlier.payload.isPaid) ||
        // Without an answer, the order's page tries again, and asks her not to pay twice.
        (requestFailed(earlier, fetchOrder) && earlier.payload?.errStatusCode !== 404);
      if (mayHavePaid) {
        // A server's error may last, unlike a lost connection: it must not end all her purchases.
        if (requestFailed(earlier, fetchOrder) && earlier.payload?.errStatusCode) {
          dispatch(forgetOpenOrder());
        }
        return navigate('SCREEN_PAYMENT_STATUS', { orderId: openId, isEarlier: true });
      }
    }
    const data = { paymentMethod: method?.key ?? '', products };
    const result = await dispatch(createPayment({ data }));
    if (!requestOK(result, createPayment) || !isPageOpen()) return;

    const { id: orderId, payment } = result.payload;
    const transaction = payment?.transaction;
    if (country === SINGAPORE_COUNTRY_CODE && transaction?.clientSecret) {
      setCharge({ orderId, clientSecret: transaction.clientSecret });
    }
    const url =
      transaction?.mobile_web_checkout_url ||
      transaction?.mobile_deeplink_checkout_url ||
      transaction?.authorizer_url;
    if (country === PHILIPPINES_COUNTRY_CODE && url) {
      navigate('SCREEN_DC_WEBVIEW', { url });
    }
  }

  return (
    <Col.X>
      <Page preset="scroll" py={2}>
        <SectionTitle text="My Cart" />
        {cart && <CartCard cart={cart} />}
        <SectionTitle text="Payment method" />
        <PaymentMethods selectedKey={method?.key} onSelect={setChosenKey} />
      </Page>
      <Row.LR px="screen" pt={4} style={[styles.bar, { paddingBottom: bottom + spacing[4] }]}>
        <Col>
          <Text variant="small" color={color.textSecondary} text="Total Payment" />
          <Text weight="bold" style={styles.total} text={totalPrice} />
        </Col>
        <Button
          title="Checkout"
          disabled={!methods}
          loading={isBusy}
          onPress={() => run(onPressCheckout)}
          containerStyle={styles.button}
        />
      </Row.LR>
      {charge && (
        <PaymentModal
          key={charge.orderId}
          clientSecret={charge.clientSecret}
          totalPrice={totalPrice}
          onPay={(mayHavePaid) => setPaidId(mayHavePaid ? charge.orderId : 0)}
          onClosed={() => setCharge(undefined)}
        />
      )}
    </Col.X>
  );
}

const styles = StyleSheet.create({
  bar: { backgroundColor: palette.white, boxShadow: `0 -2px 8px ${color.shadow}` },
  product: { flex: 1, flexWrap: 'wrap' },
  name: { flexShrink: 1 },
  total: { fontSize: 20 },
  button: { width: '45%' },
});
