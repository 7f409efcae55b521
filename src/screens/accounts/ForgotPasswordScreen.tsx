import { Button } from '#/components/elements/buttons/Button';
import { EmailField } from '#/components/elements/fields/EmailField';
import { useRequestState } from '#/hooks/useRequestState';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { forgotPassword } from '#/store/entities/users/authRequests';
import { requestOK } from '#/store/results';
import { showDialog } from '#/utils/dialogs';
import { FormPage } from './FormPage';
import { LocalMailHint } from './LocalMailHint';

export function ForgotPasswordScreen() {
  const dispatch = useAppDispatch();
  const { loading } = useRequestState(forgotPassword);
  const { inputs, fieldOf, check } = useValidatedForm<{ email?: string }>(
    {},
    { email: { email: true } },
  );

  async function handleSubmit() {
    if (loading || !check()) return;
    const isPageOpen = rememberPage();
    const sent = await dispatch(forgotPassword({ data: inputs }));
    if (!requestOK(sent, forgotPassword)) return;
    showDialog('An email reset password link has been sent to your inbox!');
    if (isPageOpen()) navigate('STACK_SIGN_IN');
  }

  return (
    <FormPage
      title="Forgot Password"
      subtitle="Enter your email address below to receive a reset password link"
      onSubmit={handleSubmit}
      footer={<Button title="Submit" variant="primary" loading={loading} onPress={handleSubmit} />}
    >
      <EmailField label="Email address" {...fieldOf('email')} />
      <LocalMailHint />
    </FormPage>
  );
}
