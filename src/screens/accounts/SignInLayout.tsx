import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '#/components/elements/buttons/Button';
import { Icon } from '#/components/elements/icons/Icon';
import { Divider } from '#/components/elements/layout/Divider';
import { AppVersion } from '#/components/shared/AppVersion';
import { MESSAGES } from '#/constants/messages';
import { color } from '#/constants/theme';
import { useNotification } from '#/hooks/useNotification';
import { localServer } from '#/platform/localServer';
import { trackLoginEvent } from '#/platform/marketing';
import { socialProviders } from '#/platform/socialSignIn';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { AppError } from '#/store/AppError';
import { socialLoginMisc } from '#/store/entities/users/signIn';
import { requestOK } from '#/store/results';
import { FormPage } from './FormPage';
import { standInProvider } from './standInProvider';
import { useIsSigningIn } from './useIsSigningIn';

const { googleError, facebookError, appleError, permissionsNotGranted } = MESSAGES.SignInScreen;

const PROVIDERS = [
  { provider: 'GOOGLE', label: 'Google', icon: 'google-sign-in', failure: googleError },
  { provider: 'FACEBOOK', label: 'Facebook', icon: 'facebook-sign-in', failure: facebookError },
  { provider: 'APPLE', label: 'Apple', icon: 'apple-sign-in', failure: appleError },
] as const;

/** Only buttons that work are shown. */
const BUTTONS = PROVIDERS.flatMap((row) => {
  const kit = localServer
    ? standInProvider(localServer, row.provider, row.label)
    : socialProviders[row.provider];
  return kit ? [{ ...row, kit }] : [];
});

/** A form page with the social sign-in buttons below its content. */
export function SignInLayout({ children, ...page }: ComponentProps<typeof FormPage>) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const isSigningIn = useIsSigningIn();

  async function handleSignIn({ provider, label, failure, kit }: (typeof BUTTONS)[number]) {
    trackLoginEvent(label);
    const credential = await kit
      .signIn(() => addMessage(permissionsNotGranted))
      .catch((error) => addMessage(failure, { description: new AppError(error).userMsg }));
    if (!credential) return;

    const result = await dispatch(socialLoginMisc({ data: { provider, ...credential } }));
    if (requestOK(result, socialLoginMisc) && result.payload.needUpdateProfile) {
      navigate('SCREEN_SIGN_UP', { email: result.payload.user?.email, isUpdateProfile: true });
    }
  }

  return (
    <FormPage {...page}>
      {children}
      {BUTTONS.length > 0 && (
        <Divider
          mt={6}
          mb={3}
          text="or"
          textProps={{ weight: 'normal', color: color.textSecondary }}
        />
      )}
      {BUTTONS.map((button) => {
        const isWhite = button.provider !== 'FACEBOOK';
        return (
          <Button
            key={button.provider}
            mt={3}
            title={`Sign In with ${button.label}`}
            titleFontWeight="semiBold"
            variant={isWhite ? 'white' : 'primary'}
            border={isWhite}
            icon={<Icon type="image" name={button.icon} size={22} containerStyle={styles.icon} />}
            titleStyle={[styles.title, isWhite && styles.black]}
            loading={isSigningIn}
            onPress={() => handleSignIn(button)}
          />
        );
      })}
      <AppVersion isDisplayVersion={false} />
    </FormPage>
  );
}

const styles = StyleSheet.create({
  icon: { position: 'absolute', left: 0 },
  title: { marginHorizontal: 28 },
  /** Apple demands the colour of its logo. */
  black: { color: '#000' },
});
