import { useState } from 'react';
import { Card } from '#/components/elements/cards/Card';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Page } from '#/components/elements/layout/Page';
import { Text } from '#/components/elements/text/Text';
import { FetchStatus } from '#/components/shared/FetchStatus';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { CHANNEL_USER, EVENT_ORDER_UPDATED } from '#/constants/realtime';
import { useAppForeground } from '#/hooks/useAppForeground';
import { useChannel } from '#/hooks/useChannel';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import { useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { fetchWcOrder } from '#/store/entities/orders/orders';
import { getCurrentUser } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { AppointmentCard } from './AppointmentCard';
import { getShippingLine } from './getShippingLine';
import { OrderStatusCard } from './OrderStatusCard';

export function TelehealthOrderStatusScreen() {
  const orderNumber = useParams<'SCREEN_TELEHEALTH_ORDER_STATUS'>()?.orderNumber;
  const orderId = Number.parseInt(String(orderNumber), 10);
  const { result, ...fetch } = useFetch(fetchWcOrder, { orderId });
  const loaded = result && requestOK(result, fetchWcOrder) ? result.payload : undefined;
  const [order, setOrder] = useState(loaded);
  if (loaded && loaded !== order) setOrder(loaded);

  const update = () => inBackground(fetch.retry);
  // It moves on while the app is in the background.
  useAppForeground(update);
  const userId = useAppSelector((state) => getCurrentUser(state).id);
  useChannel(CHANNEL_USER + userId, { [EVENT_ORDER_UPDATED]: update }, update);

  if (!order || order.id !== orderId) {
    return (
      <Page>
        <FetchStatus fetch={fetch} failedText="We couldn't load this order." />
      </Page>
    );
  }

  const shippingLine = getShippingLine(order.shipping ?? {});
  return (
    <Page preset="scroll" py={4}>
      {order.appointment && <AppointmentCard appointment={order.appointment} />}
      <SectionTitle text={`Order #${order.id}`} />
      <OrderStatusCard order={order} />
      {shippingLine !== '' && (
        <>
          <SectionTitle mt={6}>Shipping Address</SectionTitle>
          <Card pa={5}>
            <Text weight={500} text={shippingLine} />
          </Card>
        </>
      )}
      <BottomSafeAreaView />
    </Page>
  );
}
