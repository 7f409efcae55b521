import { useEffect } from 'react';
import { Icon } from '#/components/elements/icons/Icon';
import { PHILIPPINES_COUNTRY_CODE } from '#/constants/countries';
import { color } from '#/constants/theme';
import { useFetch } from '#/hooks/useFetch';
import { useParams } from '#/hooks/useParams';
import { useAppDispatch, useAppSelector } from '#/store';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import { paymentFailed } from '#/store/entities/doctorChats/payments';
import { getCurrentUser } from '#/store/entities/users/auth';
import { parseId } from '#/utils/links';
import { PaymentOutcome } from './PaymentOutcome';

export function PaymentFailed() {
  const dispatch = useAppDispatch();
  const { country } = useAppSelector(getCurrentUser);
  const params = useParams<'SCREEN_PAYMENT_FAILED'>();
  const orderId = parseId(params?.orderId);
  const transactionId = params?.transactionId;

  useFetch(fetchMessageBalance, {});
  useEffect(() => {
    if (country === PHILIPPINES_COUNTRY_CODE && orderId && transactionId) {
      dispatch(paymentFailed({ orderId, data: { transactionId } }));
    }
  }, [dispatch, country, orderId, transactionId]);

  return (
    <PaymentOutcome
      title="Payment Failed"
      icon={<Icon name="close-circle" size={100} color={color.error} />}
      text="Payment failed"
      orderId={orderId}
    />
  );
}
