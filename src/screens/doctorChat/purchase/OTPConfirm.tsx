import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { Form } from '#/components/elements/fields/Form';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { Col } from '#/components/elements/layout/Col';
import { Screen } from '#/components/elements/layout/Screen';
import { ScreenLoading } from '#/components/elements/status/ScreenLoading';
import { StatusNote } from '#/components/elements/status/StatusNote';
import { CenterText } from '#/components/elements/text/CenterText';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { MAX_LENGTH_OTP, SAFE_TO_RETRY_ERROR_CODE } from '#/constants/doctorChat';
import { color, palette } from '#/constants/theme';
import { useAskBeforeNotification } from '#/hooks/useAskBeforeNotification';
import { useBusy } from '#/hooks/useBusy';
import { useOpenDoctorChat } from '#/hooks/useOpenDoctorChat';
import { useParams } from '#/hooks/useParams';
import { useRequestState } from '#/hooks/useRequestState';
import { useTabState } from '#/hooks/useTabState';
import type { TransactionId } from '#/records/doctorChats';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import {
  confirmPayment,
  fetchOrder,
  resendOTP,
  updateConfirmPayment,
} from '#/store/entities/doctorChats/payments';
import { isRefusal, requestFailed, requestOK } from '#/store/results';
import { parseId } from '#/utils/links';
import { eliminateAllSpaces } from '#/utils/text';
import { useRefuseBack } from './useRefuseBack';

const RESEND_AFTER_SECONDS = 30;

/** The transaction that the latest code belongs to, the one that it was requested for, and where it went. */
type SentCode = { transactionId?: TransactionId; firstId?: TransactionId; phoneNumber?: string };
const NOT_SENT: SentCode = {};

function useCountdown(isPaused: boolean) {
  const [secondsLeft, setSecondsLeft] = useState(RESEND_AFTER_SECONDS);
  const isRunning = !isPaused && secondsLeft > 0;
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setSecondsLeft((left) => Math.max(left - 1, 0)), 1_000);
    return () => clearInterval(timer);
  }, [isRunning]);
  return { secondsLeft, restart: () => setSecondsLeft(RESEND_AFTER_SECONDS) };
}

export function OTPConfirm() {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const openDoctorChat = useOpenDoctorChat();
  const fontScale = useFontScale(1.7);
  const params = useParams<'SCREEN_OTP_CONFIRM'>();
  const orderId = parseId(params?.orderId);
  const firstTransactionId = params?.transactionId;
  // Phones may reload the tab while she reads the text message. The code in it must stay valid.
  const [sentCode, setSentCode] = useTabState('sent code', () => NOT_SENT);
  const { transactionId, phoneNumber } = sentCode;
  const [code, setCode] = useState('');
  const isComplete = code.length === MAX_LENGTH_OTP;
  const { loading: isConfirming = false, error: sendError } = useRequestState(confirmPayment);
  const { loading: isResending } = useRequestState(resendOTP);
  const { loading: isSubmitting } = useRequestState(updateConfirmPayment);
  const { secondsLeft, restart } = useCountdown(isConfirming);
  const { run } = useBusy();
  const [mayHavePaid, setMayHavePaid] = useTabState('may have paid', () => false);
  useRefuseBack();
  useAskBeforeNotification();

  async function requestCode(id: number | undefined, firstId: TransactionId | undefined) {
    if (!id || !firstId) return;
    // After a reload that lost the response, the same draft gets it again, and no new code is sent.
    const draftId = `code ${firstId}`;
    const result = await dispatch(
      confirmPayment({ orderId: id, draftId, data: { transactionId: firstId } }),
    );
    const sent = requestOK(result, confirmPayment)
      ? result.payload.payment?.transaction
      : undefined;
    setSentCode(
      sent ? { transactionId: sent.id, firstId, phoneNumber: sent.otp_mobile_number } : NOT_SENT,
    );
    restart();
  }

  const handleOpen = useEffectEvent((...ids: Parameters<typeof requestCode>) => {
    if (ids[1] !== sentCode.firstId) requestCode(...ids);
  });
  useEffect(() => {
    handleOpen(orderId, firstTransactionId);
  }, [orderId, firstTransactionId]);

  async function resend() {
    if (!orderId || !transactionId) return;
    const result = await dispatch(resendOTP({ orderId, data: { transactionId } }));
    if (!requestOK(result, resendOTP)) return;
    setSentCode({ ...sentCode, transactionId: result.payload.payment?.transaction?.id });
    restart();
  }

  async function submit() {
    // A press can still arrive while the next page is sliding in.
    if (!orderId || !transactionId || !isComplete || !navigation.isFocused()) return;
    const isPageOpen = rememberPage();
    const confirm = (id: TransactionId) =>
      dispatch(updateConfirmPayment({ orderId, data: { transactionId: id, otpCode: code } }));

    // Until the response arrives, which a reload would lose.
    setMayHavePaid(true);
    let result = await confirm(transactionId);
    if (requestFailed(result, updateConfirmPayment) && result.payload?.errStatusCode === 404) {
      // A resend gives the order a new transaction, even if its response is lost.
      const order = await dispatch(fetchOrder({ orderId }));
      if (!requestOK(order, fetchOrder)) return setMayHavePaid(mayHavePaid);
      const newId = order.payload.payment?.transaction?.id;
      setSentCode({ ...sentCode, transactionId: newId });
      if (newId && newId !== transactionId) result = await confirm(newId);
    }
    const failure = requestFailed(result, updateConfirmPayment) ? result.payload : undefined;
    const isRefused = isRefusal(failure);
    if (isRefused) setMayHavePaid(mayHavePaid);
    if (!isPageOpen()) return;
    if (requestOK(result, updateConfirmPayment)) {
      navigate('SCREEN_PAYMENT_STATUS', { orderId: result.payload.payment?.orderId ?? orderId });
      return;
    }
    const errCode = failure?.errCode;
    if (isRefused && errCode && !SAFE_TO_RETRY_ERROR_CODE.includes(String(errCode))) {
      if (mayHavePaid) navigate('SCREEN_PAYMENT_STATUS', { orderId });
      else navigate('SCREEN_PAYMENT_FAILED', { orderId, transactionId });
    }
  }

  function cancel() {
    if (mayHavePaid) return navigate('SCREEN_PAYMENT_STATUS', { orderId });
    // Opened by a bare link, there is no web checkout beneath this page to close with it.
    const beneath = navigation.getState()?.routes.at(-2)?.name;
    if (beneath === 'SCREEN_DC_WEBVIEW') navigation.dispatch(StackActions.pop(2));
    else openDoctorChat();
  }

  return (
    <Form onSubmit={() => run(submit)} style={styles.page}>
      <Screen preset="scroll" hasFooter px="screen" backgroundColor={palette.white}>
        <Col.T.X pt={11} pb={5}>
          <Text variant="title" textAlign="center" text="Enter OTP code" />
          {sendError ? (
            <StatusNote
              text="The code could not be sent."
              onRetry={() => run(() => requestCode(orderId, firstTransactionId))}
            />
          ) : (
            <CenterText my={5} color={color.textSecondary}>
              {'Enter the OTP we sent to your phone number '}
              <Text weight="bold" text={phoneNumber} />
              {' to continue with your payment.'}
            </CenterText>
          )}
          <FieldInput
            aria-label="OTP code"
            inputMode="numeric"
            autoComplete="one-time-code"
            value={code}
            // Not `maxLength`, which would cut a pasted "123 456" short.
            onChangeText={(typed) => setCode(eliminateAllSpaces(typed).slice(0, MAX_LENGTH_OTP))}
            containerStyle={{ width: `${55 * fontScale}%` }}
            inputStyle={styles.code}
          />
          <Text
            role="timer"
            color={secondsLeft > 0 ? color.text : color.dim}
            text={`00 :${String(secondsLeft).padStart(2, '0')}`}
          />
          <ButtonLink
            title="Resend OTP Code "
            disabled={secondsLeft > 0 || !transactionId}
            loading={isResending}
            onPress={() => run(resend)}
            titleStyle={styles.underlined}
          />
        </Col.T.X>
        <Button
          title="Continue"
          disabled={!isComplete || !transactionId}
          loading={isSubmitting}
          onPress={() => run(submit)}
        />
        <ButtonLink
          title="Cancel"
          mt={2}
          disabled={isSubmitting}
          onPress={cancel}
          titleStyle={styles.underlined}
        />
        <BottomSafeAreaView />
      </Screen>
      {isConfirming && <ScreenLoading containerStyle={StyleSheet.absoluteFill} />}
    </Form>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  code: { textAlign: 'center', fontSize: 22, letterSpacing: 6 },
  underlined: { textDecorationLine: 'underline' },
});
