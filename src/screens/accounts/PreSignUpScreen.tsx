import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { navigate } from '#/routing/navigate';
import { EmailField } from './EmailField';
import { EMAIL_RULES } from './rules';
import { SignInLayout } from './SignInLayout';
import { useIsSigningIn } from './useIsSigningIn';
import { useValidatedForm } from './useValidatedForm';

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
    <SignInLayout title="New to Nolu?" subtitle="Sign up to enjoy these benefits:">
      {BENEFITS.map((benefit) => (
        <Row.L key={benefit} mb={3}>
          <Icon type="image" name="checkbox-filled" size={16} mr={2} />
          <Text isAutoWrap color={color.textSecondary} text={benefit} />
        </Row.L>
      ))}
      <Divider mt={4} mb={7} />
      <EmailField {...fieldOf('email')} onSubmitEditing={handleSignUp} />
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
