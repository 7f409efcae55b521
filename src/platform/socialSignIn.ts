import { buildKeys } from './buildKeys';
import { isIos } from './device';
import { hasSdk } from './hasSdk';
import type { SocialProvider, SocialProviders } from './socialSignIn.types';

const hasCode = (error: unknown, ...codes: string[]) =>
  error instanceof Error && 'code' in error && codes.includes(String(error.code));

function google(): SocialProvider {
  const sdk: typeof import('@react-native-google-signin/google-signin') = require('@react-native-google-signin/google-signin');
  const { GoogleSignin, statusCodes } = sdk;
  const iosClientId = buildKeys.GOOGLE_IOS_CLIENT_ID;
  const clientId = (isIos ? iosClientId : buildKeys.GOOGLE_WEB_CLIENT_ID) ?? '';
  GoogleSignin.configure({ scopes: ['profile'], iosClientId, webClientId: clientId });

  return {
    async signIn() {
      try {
        await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
        const { data } = await GoogleSignin.signIn();
        return data ? { token: data.idToken ?? '', clientId } : undefined;
      } catch (error) {
        const { SIGN_IN_CANCELLED, IN_PROGRESS, PLAY_SERVICES_NOT_AVAILABLE } = statusCodes;
        if (hasCode(error, SIGN_IN_CANCELLED, IN_PROGRESS, PLAY_SERVICES_NOT_AVAILABLE)) return;
        throw error;
      }
    },
    async signOut() {
      if (!GoogleSignin.hasPreviousSignIn()) return;
      await GoogleSignin.revokeAccess().finally(GoogleSignin.signOut);
    },
  };
}

function facebook(): SocialProvider {
  const sdk: typeof import('react-native-fbsdk-next') = require('react-native-fbsdk-next');
  const { AccessToken, AuthenticationToken, LoginManager, Settings } = sdk;

  /** On iOS an access token is valid only for those who have allowed tracking, which we never ask for. */
  async function readToken() {
    if (isIos) return (await AuthenticationToken.getAuthenticationTokenIOS())?.authenticationToken;
    return (await AccessToken.getCurrentAccessToken())?.accessToken;
  }

  async function signOut() {
    if (await readToken()) LoginManager.logOut();
  }

  return {
    async signIn(onPermissionsDeclined) {
      try {
        // Until this call, the SDK sends nothing on Android.
        Settings.initializeSDK();
        // Every press starts a fresh login, so that she can choose another account.
        await signOut();
        const permissions = ['public_profile', 'email'];
        const result = await LoginManager.logInWithPermissions(permissions, 'limited');
        if (result.declinedPermissions?.length) onPermissionsDeclined();
        if (result.isCancelled) return;
        return { token: (await readToken()) ?? '', clientId: buildKeys.FACEBOOK_APP_ID ?? '' };
      } catch (error) {
        await signOut();
        throw error;
      }
    },
    signOut,
  };
}

function appleOnIos(): SocialProvider {
  const sdk: typeof import('expo-apple-authentication') = require('expo-apple-authentication');
  const { EMAIL, FULL_NAME } = sdk.AppleAuthenticationScope;

  return {
    async signIn() {
      try {
        const { identityToken, fullName } = await sdk.signInAsync({
          requestedScopes: [EMAIL, FULL_NAME],
        });
        return {
          token: identityToken ?? '',
          clientId: buildKeys.APPLE_CLIENT_ID ?? '',
          name: `${fullName?.givenName ?? ''} ${fullName?.familyName ?? ''}`,
          preferredName: fullName?.nickname || undefined,
        };
      } catch (error) {
        if (hasCode(error, 'ERR_REQUEST_CANCELED')) return;
        throw error;
      }
    },
  };
}

/** Apple's web sign-in, in a dialog. Undefined on devices that can't show it. */
function appleOnAndroid(): SocialProvider | undefined {
  const sdk: typeof import('@invertase/react-native-apple-authentication') = require('@invertase/react-native-apple-authentication');
  const auth = sdk.appleAuthAndroid;
  const { APPLE_SERVICE_ID: clientId = '', APPLE_REDIRECT_URL: redirectUri = '' } = buildKeys;
  if (!auth.isSupported) return undefined;

  return {
    async signIn() {
      try {
        auth.configure({
          clientId,
          redirectUri,
          responseType: auth.ResponseType.ID_TOKEN,
          scope: auth.Scope.ALL,
          // Otherwise the page lies under the status bar.
          fullScreen: false,
        });
        const { id_token: token = '', user } = await auth.signIn();
        const { firstName = '', lastName = '' } = user?.name ?? {};
        return { token, clientId, name: `${firstName} ${lastName}` };
      } catch (error) {
        if (error instanceof Error && error.message === auth.Error.SIGNIN_CANCELLED) return;
        throw error;
      }
    },
  };
}

function apple() {
  if (isIos) return hasSdk('apple') ? appleOnIos() : undefined;
  return hasSdk('appleOnAndroid') ? appleOnAndroid() : undefined;
}

export const socialProviders: SocialProviders = {
  GOOGLE: hasSdk('google') ? google() : undefined,
  FACEBOOK: hasSdk('facebook') ? facebook() : undefined,
  APPLE: apple(),
};
