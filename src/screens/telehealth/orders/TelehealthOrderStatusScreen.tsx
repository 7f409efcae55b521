import { useEffect, useEffectEvent, useState } from 'react';
import { Card } from '#/components/elements/cards/Card';
import { Page } from '#/components/elements/layout/Page';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { TryAgain } from '#/components/elements/status/TryAgain';
import { Text } from '#/components/elements/text/Text';
import { SectionTitle } from '#/components/shared/SectionTitle';
import { useParams } from '#/hooks/useParams';
import { useAppDispatch } from '#/store';
import { fetchWcOrder } from '#/store/entities/orders/orders';
import type { WcOrderDetail } from '#/store/entities/orders/types';
import { requestOK } from '#/store/results';
import { getShippingLine } from './getShippingLine';
import { OrderStatusCard } from './OrderStatusCard';

/** A link may name another order while this page is open, so each order gets its own state. */
export function TelehealthOrderStatusScreen() {
  const orderNumber = useParams<'SCREEN_TELEHEALTH_ORDER_STATUS'>()?.orderNumber;
  const orderId = Number.parseInt(String(orderNumber), 10);
  return <OrderStatus key={orderId} orderId={orderId} />;
}

function OrderStatus({ orderId }: { orderId: number }) {
  const dispatch = useAppDispatch();
  const [order, setOrder] = useState<WcOrderDetail | 'loading' | 'failed'>('loading');

  async function load() {
    setOrder('loading');
    const result = await dispatch(fetchWcOrder({ orderId }));
    setOrder(requestOK(result, fetchWcOrder) ? result.payload : 'failed');
  }
  const loadOnMount = useEffectEvent(load);
  useEffect(() => {
    loadOnMount();
  }, []);

  if (typeof order === 'string') {
    return (
      <Page>
        {order === 'loading' ? (
          <ScreenLoading />
        ) : (
          <TryAgain text="This order could not be loaded." onPress={load} />
        )}
      </Page>
    );
  }

  const shippingLine = getShippingLine(order.shipping ?? {});
  return (
    <Page preset="scroll" py={4}>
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
    </Page>
  );
}
