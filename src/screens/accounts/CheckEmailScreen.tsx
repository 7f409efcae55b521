import { Button } from '#/components/elements/buttons/Button';
import { EmailField } from '#/components/elements/fields/EmailField';
import { useRequestState } from '#/hooks/useRequestState';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { navigate, rememberPage } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { checkUser } from '#/store/entities/users/authRequests';
import { requestOK } from '#/store/results';
import { EMAIL_RULES } from '#/utils/validation';
import { SignInLayout } from './SignInLayout';
import { useIsSigningIn } from './useIsSigningIn';

/** Checks whether an email has an account, then opens sign-in or sign-up. */
export function CheckEmailScreen() {
  const dispatch = useAppDispatch();
  const isSigningIn = useIsSigningIn();
  const loading = useRequestState(checkUser).loading || isSigningIn;
  const { inputs, fieldOf, check } = useValidatedForm({ email: '' }, { email: EMAIL_RULES });
  const { email } = inputs;

  async function handleContinue() {
    if (!email || loading || !check()) return;
    const isPageOpen = rememberPage();
    const checked = await dispatch(checkUser({ data: inputs }));
    if (!requestOK(checked, checkUser) || !isPageOpen()) return;
    const isKnown = Object.keys(checked.payload).length > 0;
    if (isKnown) {
      navigate('SCREEN_SIGN_IN', { email, isNormarUser: !checked.payload.is_employee });
    } else {
      navigate('SCREEN_PRE_SIGN_UP', { email });
    }
  }

  return (
    <SignInLayout
      title="Welcome to Nolu!"
      subtitle="Enter your email address to sign in or register"
      onSubmit={handleContinue}
    >
      <EmailField {...fieldOf('email')} />
      <Button
        mt={4}
        title="Continue with Email"
        variant="primary"
        disabled={!email}
        loading={loading}
        onPress={handleContinue}
      />
    </SignInLayout>
  );
}
