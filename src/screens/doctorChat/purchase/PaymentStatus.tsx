import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Loading } from '#/components/elements/status/Loading';
import { palette } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { trackEvent } from '#/platform/analytics';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import { afterCheckout, getOrderConfirmations } from '#/store/entities/doctorChats/payments';
import { parseId } from '#/utils/links';
import { PaymentOutcome } from './PaymentOutcome';

const UNCONFIRMED_TEXTS = {
  failed: 'Your payment could not be confirmed yet. If you have paid, please don’t pay again.',
  unpaid:
    'We have not received this payment. If you have just paid, please don’t pay again: your messages will follow as soon as it arrives.',
  missing: 'We could not find this order.',
};

/** Any link can open this page, so it reports success only once the server has confirmed the order. */
export function PaymentStatus() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const orderId = parseId(useParams<'SCREEN_PAYMENT_STATUS'>()?.orderId);
  const confirmations = useAppSelector(getOrderConfirmations);
  const confirmation = orderId ? (confirmations[orderId] ?? 'pending') : 'missing';
  const isConfirmed = confirmation === 'confirmed';

  /** Back must not lead from there to the pages of the payment. */
  function openNewConversation() {
    trackEvent('start_new_dc_conversation');
    navigation.dispatch(CommonActions.reset({ routes: [{ name: 'SCREEN_CONVERSATION' }] }));
  }

  useEffect(() => {
    if (orderId && !isConfirmed) dispatch(afterCheckout({ orderId }));
    else inBackground(() => dispatch(fetchMessageBalance()));
  }, [dispatch, orderId, isConfirmed]);

  if (confirmation === 'confirmed') {
    return (
      <PaymentOutcome
        title="Payment Successful"
        icon={<Icon name="checkmark-circle" size={100} color="#B2BFB3" />}
        text="Your messages will be automatically added to your account. It will take less than 1 minute."
        orderId={orderId}
      >
        <Button title="Start New Conversation" onPress={openNewConversation} />
      </PaymentOutcome>
    );
  }
  if (confirmation === 'pending') {
    return (
      <PaymentOutcome
        title="Confirming Your Payment"
        icon={<Loading />}
        text="This takes only a moment."
        orderId={orderId}
      />
    );
  }
  return (
    <PaymentOutcome
      title="Payment Not Confirmed"
      icon={<Icon name="time" size={100} color={palette.orange} />}
      text={UNCONFIRMED_TEXTS[confirmation]}
      orderId={orderId}
      footer={
        orderId !== undefined &&
        confirmation !== 'missing' && (
          <Button title="Try again" my={3} onPress={() => dispatch(afterCheckout({ orderId }))} />
        )
      }
    />
  );
}
