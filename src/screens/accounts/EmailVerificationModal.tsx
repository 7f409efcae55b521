import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { CloseRow } from '#/components/elements/buttons/CloseRow';
import { ScrollArea } from '#/components/elements/layout/ScrollArea';
import { Overlay } from '#/components/elements/overlays/Overlay';
import { Text } from '#/components/elements/text/Text';
import { MESSAGES } from '#/constants/messages';
import { useNotification } from '#/hooks/useNotification';
import { useRequestState } from '#/hooks/useRequestState';
import { useAppDispatch, useAppSelector } from '#/store';
import { showVerificationModal } from '#/store/entities/users/auth';
import { resendEmailVerification } from '#/store/entities/users/authRequests';
import { requestOK } from '#/store/results';
import { LocalMailHint } from './LocalMailHint';

/** Opens when sign-in fails because the email is unverified, and offers to resend the link. */
export function EmailVerificationModal({ title }: { title: string }) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const { emailVerificationShown, emailVerificationTitle, userEmailVerification } = useAppSelector(
    ({ auth }) => auth,
  );
  const { loading } = useRequestState(resendEmailVerification);
  const heading = emailVerificationTitle || title;

  const close = () => dispatch(showVerificationModal({ value: false }));

  async function handleResend() {
    const sent = await dispatch(
      resendEmailVerification({ data: { email: userEmailVerification } }),
    );
    if (!requestOK(sent, resendEmailVerification)) return;
    close();
    addMessage(MESSAGES.EmailVerificationModal.emailSent, { type: 'success' });
  }

  return (
    <Overlay
      label={heading}
      isVisible={emailVerificationShown}
      onBackdropPress={close}
      overlayStyle={styles.box}
    >
      <CloseRow onPress={close} />
      <ScrollArea contentContainerStyle={styles.content}>
        <Text variant="heading" textAlign="center" mt={2} mb={6} text={heading} />
        <Button
          variant="white"
          border
          title="Did not receive the link?"
          loading={loading}
          onPress={handleResend}
        />
        <LocalMailHint />
      </ScrollArea>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { width: '90%' },
  // Leaves room for the button's focus outline.
  content: { padding: 4 },
});
