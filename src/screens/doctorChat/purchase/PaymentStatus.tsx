import { CommonActions, useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Loading } from '#/components/elements/status/Loading';
import { palette } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { trackEvent } from '#/platform/analytics';
import { announce } from '#/platform/announce';
import { useAppDispatch, useAppSelector } from '#/store';
import { inBackground } from '#/store/background';
import { fetchMessageBalance } from '#/store/entities/doctorChats/messageBalance';
import { afterCheckout, getOrderConfirmations } from '#/store/entities/doctorChats/payments';
import type { AppThunk } from '#/store/ThunkApi';
import { parseId } from '#/utils/links';
import { PaymentOutcome } from './PaymentOutcome';

const NOT_CONFIRMED = {
  title: 'Payment Not Confirmed',
  icon: <Icon name="time" size={100} color={palette.orange} />,
};

const OUTCOMES = {
  pending: {
    title: 'Confirming Your Payment',
    icon: <Loading />,
    text: 'This takes only a moment.',
  },
  confirmed: {
    title: 'Payment Successful',
    icon: <Icon name="checkmark-circle" size={100} color="#B2BFB3" />,
    text: 'Your messages will be automatically added to your account. It will take less than 1 minute.',
  },
  failed: {
    ...NOT_CONFIRMED,
    text: 'Your payment could not be confirmed yet. If you have paid, please don’t pay again.',
  },
  unpaid: {
    ...NOT_CONFIRMED,
    text: 'We have not received this payment. If you have just paid, please don’t pay again: your messages will follow as soon as it arrives.',
  },
  missing: { ...NOT_CONFIRMED, text: 'We could not find this order.' },
};

/** After another press of "Checkout", perhaps for another package. */
const ALREADY_PAID = {
  ...OUTCOMES.confirmed,
  title: 'Already Paid',
  text: 'You have already paid for this order, so nothing was charged now. Its messages are in your account. To buy more, please choose a package again.',
};

/** Without a message: the page says itself what has failed, and not to pay again. */
const confirmOrder =
  (orderId: number): AppThunk<unknown> =>
  (dispatch) =>
    inBackground(() => dispatch(afterCheckout({ orderId })));

/** Any link can open this page, so it reports success only once the server has confirmed the order. */
export function PaymentStatus() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const params = useParams<'SCREEN_PAYMENT_STATUS'>();
  const orderId = parseId(params?.orderId);
  const confirmations = useAppSelector(getOrderConfirmations);
  const confirmation = orderId ? (confirmations[orderId] ?? 'pending') : 'missing';
  const isConfirmed = confirmation === 'confirmed';
  const outcome = isConfirmed && params?.isEarlier ? ALREADY_PAID : OUTCOMES[confirmation];
  const canRetry = confirmation === 'failed' || confirmation === 'unpaid';

  /** Back must not lead from there to the pages of the payment. */
  function openNewConversation() {
    trackEvent('start_new_dc_conversation');
    navigation.dispatch(CommonActions.reset({ routes: [{ name: 'SCREEN_CONVERSATION' }] }));
  }

  useEffect(() => {
    if (orderId && !isConfirmed) dispatch(confirmOrder(orderId));
    else inBackground(() => dispatch(fetchMessageBalance()));
  }, [dispatch, orderId, isConfirmed]);

  useEffect(() => {
    const { title, text } = outcome;
    // The page has opened with this title, which screen readers begin at.
    if (confirmation !== 'pending') announce(`${title}. ${text}`);
  }, [confirmation, outcome]);

  return (
    <PaymentOutcome
      {...outcome}
      orderId={orderId}
      footer={
        canRetry &&
        orderId && (
          <Button title="Try again" my={3} onPress={() => dispatch(confirmOrder(orderId))} />
        )
      }
    >
      {isConfirmed && <Button title="Start New Conversation" onPress={openNewConversation} />}
    </PaymentOutcome>
  );
}
