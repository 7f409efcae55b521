import { useRef } from 'react';
import { StyleSheet, type TextInputInstance } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { ButtonLink } from '#/components/elements/buttons/ButtonLink';
import { EmailField } from '#/components/elements/fields/EmailField';
import { FieldInput } from '#/components/elements/fields/FieldInput';
import { spacing } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import { useValidatedForm } from '#/hooks/useValidatedForm';
import { trackCustomAttributesDateTimeMoE, trackLoginEvent } from '#/platform/marketing';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { loginByEmailMisc } from '#/store/entities/users/signIn';
import { requestOK } from '#/store/results';
import { eliminateAllSpaces } from '#/utils/text';
import { EmailVerificationModal } from './EmailVerificationModal';
import { SignInLayout } from './SignInLayout';
import { useIsSigningIn } from './useIsSigningIn';

const SUBTITLE = 'Enter your email address to sign in or register';
const SUBTITLE_FOR_WORK =
  'Please sign in to access Nolu for Work. If you have been enrolled into Nolu for Work, check your email for your login credentials, including your temporary password.';

export function SignInScreen() {
  const dispatch = useAppDispatch();
  const params = useParams<'SCREEN_SIGN_IN'>();
  const loading = useIsSigningIn();
  const passwordField = useRef<TextInputInstance>(null);
  const { inputs, fieldOf, check } = useValidatedForm(
    { username: params?.email ?? '', password: '' },
    { username: { presence: true }, password: { presence: true } },
  );
  const { username, password } = inputs;
  const isFilled = Boolean(username && password);

  async function handleSignIn() {
    if (!isFilled || loading) return;
    trackCustomAttributesDateTimeMoE('LOGGED_IN_CLICKED');
    trackLoginEvent('Email');
    if (!check()) return;
    // Sign-up strips spaces, so the saved password has none.
    const data = { ...inputs, password: eliminateAllSpaces(password) };
    const result = await dispatch(loginByEmailMisc({ data }));
    // The root navigator moves on automatically, unless the profile is incomplete.
    if (requestOK(result, loginByEmailMisc) && result.payload.needUpdateProfile) {
      navigate('SCREEN_SIGN_UP', { email: username, isUpdateProfile: true });
    }
  }

  return (
    <SignInLayout
      title="Welcome to Nolu!"
      subtitle={params?.isNormarUser ? SUBTITLE : SUBTITLE_FOR_WORK}
      onSubmit={handleSignIn}
    >
      <EmailField
        {...fieldOf('username')}
        autoComplete="username"
        onSubmitEditing={() => (isFilled ? handleSignIn() : passwordField.current?.focus())}
      />
      <FieldInput ref={passwordField} isPassword label="Password" {...fieldOf('password')} />
      <ButtonLink
        title="Forgot Password?"
        titleFontWeight="semiBold"
        containerStyle={styles.forgot}
        onPress={() => loading || navigate('SCREEN_FORGOT_PASSWORD')}
      />
      <Button
        mt={4}
        title="Sign In"
        variant="primary"
        disabled={!isFilled}
        loading={loading}
        onPress={handleSignIn}
      />
      <EmailVerificationModal title="Have you received email verification yet?" />
    </SignInLayout>
  );
}

const styles = StyleSheet.create({
  /** Align the text with the fields; the touch target extends beyond them. */
  forgot: { alignSelf: 'flex-end', marginTop: -spacing[3], marginRight: -spacing[2] },
});
