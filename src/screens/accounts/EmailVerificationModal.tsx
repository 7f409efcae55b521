import { Button } from '#/components/elements/buttons/Button';
import { TitledDialog } from '#/components/shared/TitledDialog';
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
    <TitledDialog
      title={emailVerificationTitle || title}
      isVisible={emailVerificationShown}
      onClose={close}
    >
      <Button
        variant="white"
        border
        title="Did not receive the link?"
        loading={loading}
        onPress={handleResend}
      />
      <LocalMailHint />
    </TitledDialog>
  );
}
