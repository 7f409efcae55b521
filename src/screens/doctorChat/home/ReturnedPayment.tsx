import { type NavigationProp, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { Card } from '#/components/elements/cards/Card';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { useParams } from '#/hooks/useParams';
import type { RouteParams } from '#/routing/routes';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import { afterCheckout, getUnconfirmedOrderIds } from '#/store/entities/doctorChats/payments';
import { requestOK } from '#/store/results';
import { parseId } from '#/utils/links';

type Route = 'SCREEN_DOCTOR_CHAT_MAIN';

/** Completes the order that a web checkout returned with, and offers a retry for every unconfirmed one. */
export function ReturnedPayment() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<NavigationProp<Pick<RouteParams, Route>, Route>>();
  const returnedId = parseId(useParams<Route>()?.orderId);
  const unconfirmedIds = useAppSelector(getUnconfirmedOrderIds);

  async function complete(orderId: number) {
    const result = await dispatch(afterCheckout({ orderId }));
    // The realtime event is lost while the connection is down, or not yet open.
    if (requestOK(result, afterCheckout)) dispatch(fetchMessageBalance());
  }

  const handleReturn = useEffectEvent((orderId: number) => {
    navigation.setParams({ orderId: undefined });
    complete(orderId);
  });
  useEffect(() => {
    if (returnedId) handleReturn(returnedId);
  }, [returnedId]);

  return unconfirmedIds.map((orderId) => (
    <Card key={orderId} pa={0} mb={4}>
      <StatusNote
        text={`Your payment for order #${orderId} could not be confirmed yet.`}
        onRetry={() => complete(orderId)}
      />
    </Card>
  ));
}
