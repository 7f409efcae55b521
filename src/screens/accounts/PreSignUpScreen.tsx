import { Button } from '#/components/elements/buttons/Button';
import { EmailField } from '#/components/elements/fields/EmailField';
import { Divider } from '#/components/elements/layout/Divider';
import { CheckedLines } from '#/components/elements/lists/CheckedLines';
import { useParams } from '#/hooks/useParams';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { navigate } from '#/routing/navigate';
import { EMAIL_RULES } from '#/utils/validation';
import { SignInLayout } from './SignInLayout';
import { useIsSigningIn } from './useIsSigningIn';

const BENEFITS = [
  'Early access to promotions',
  'Access to members-only events and resources',
  'Referral rewards and more!',
];

/** Lists the benefits of an account. */
export function PreSignUpScreen() {
  const params = useParams<'SCREEN_PRE_SIGN_UP'>();
  const loading = useIsSigningIn();
  const { inputs, fieldOf, check } = useValidatedForm(
    { email: params?.email ?? '' },
    { email: EMAIL_RULES },
  );
  const { email } = inputs;

  function handleSignUp() {
    if (email && !loading && check()) navigate('SCREEN_SIGN_UP', { email });
  }

  return (
    <SignInLayout
      title="New to Nolu?"
      subtitle="Sign up to enjoy these benefits:"
      onSubmit={handleSignUp}
    >
      <CheckedLines lines={BENEFITS} />
      <Divider my={7} />
      <EmailField {...fieldOf('email')} />
      <Button
        mt={4}
        title="Sign up with Email"
        variant="primary"
        disabled={!email}
        loading={loading}
        onPress={handleSignUp}
      />
    </SignInLayout>
  );
}
