import { GoogleSignin } from '@react-native-google-signin/google-signin';
import { signInAsync } from 'expo-apple-authentication';
import { AuthenticationToken, LoginManager, Settings } from 'react-native-fbsdk-next';
import { socialProviders } from './socialSignIn';

jest.mock('./hasSdk', () => ({ hasSdk: () => true }));
jest.mock('./buildKeys', () => ({
  buildKeys: {
    GOOGLE_IOS_CLIENT_ID: 'ios',
    FACEBOOK_APP_ID: '42',
    APPLE_CLIENT_ID: 'bundle',
    APPLE_SERVICE_ID: 'service',
  },
}));
jest.mock('@react-native-google-signin/google-signin', () => ({
  GoogleSignin: { configure: jest.fn(), hasPlayServices: jest.fn(), signIn: jest.fn() },
  statusCodes: { IN_PROGRESS: 'in progress' },
}));
jest.mock('react-native-fbsdk-next', () => ({
  AccessToken: { getCurrentAccessToken: jest.fn() },
  AuthenticationToken: { getAuthenticationTokenIOS: jest.fn() },
  LoginManager: { logOut: jest.fn(), logInWithPermissions: jest.fn() },
  Settings: { initializeSDK: jest.fn() },
}));
jest.mock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  signInAsync: jest.fn(),
}));
jest.mock('@invertase/react-native-apple-authentication', () => ({
  appleAuthAndroid: {
    isSupported: true,
    configure: jest.fn(),
    signIn: jest.fn(),
    Error: { SIGNIN_CANCELLED: 'cancelled' },
    ResponseType: {},
    Scope: {},
  },
}));

const { GOOGLE, FACEBOOK, APPLE } = socialProviders;
const mock = (method: unknown) => method as jest.Mock;
const errorWith = (code: string) => Object.assign(new Error(code), { code });
const onDeclined = jest.fn();

test('Google: a cancelled or running sign-in is silent, any other failure is not', async () => {
  mock(GoogleSignin.signIn)
    .mockResolvedValueOnce({ type: 'success', data: { idToken: 'id' } })
    .mockResolvedValueOnce({ type: 'cancelled', data: null })
    .mockRejectedValueOnce(errorWith('in progress'))
    .mockRejectedValueOnce(errorWith('no network'));
  expect(await GOOGLE?.signIn(onDeclined)).toEqual({ token: 'id', clientId: 'ios' });
  expect(await GOOGLE?.signIn(onDeclined)).toBeUndefined();
  expect(await GOOGLE?.signIn(onDeclined)).toBeUndefined();
  await expect(GOOGLE?.signIn(onDeclined)).rejects.toThrow('no network');
});

test('Facebook: starts with the press, logs out first, and goes on after a declined permission', async () => {
  mock(AuthenticationToken.getAuthenticationTokenIOS)
    .mockResolvedValueOnce({ authenticationToken: 'old' })
    .mockResolvedValueOnce({ authenticationToken: 'new' });
  mock(LoginManager.logInWithPermissions).mockResolvedValue({ declinedPermissions: ['email'] });
  expect(Settings.initializeSDK).not.toHaveBeenCalled();
  expect(await FACEBOOK?.signIn(onDeclined)).toEqual({ token: 'new', clientId: '42' });
  expect(Settings.initializeSDK).toHaveBeenCalledTimes(1);
  expect(LoginManager.logOut).toHaveBeenCalledTimes(1);
  expect(onDeclined).toHaveBeenCalledTimes(1);
});

test('Apple: sends the name that it is given, and is silent when cancelled', async () => {
  mock(signInAsync)
    .mockResolvedValueOnce({ identityToken: 'id', fullName: { givenName: 'Mei' } })
    .mockRejectedValueOnce(errorWith('ERR_REQUEST_CANCELED'));
  expect(await APPLE?.signIn(onDeclined)).toEqual({
    token: 'id',
    clientId: 'bundle',
    name: 'Mei ',
  });
  expect(await APPLE?.signIn(onDeclined)).toBeUndefined();
});

function openOnAndroid(): typeof socialProviders {
  jest.resetModules();
  jest.doMock('./device', () => ({ isIos: false }));
  return require('./socialSignIn').socialProviders;
}

test('Facebook on Android: sends the access token', async () => {
  const android = openOnAndroid();
  const sdk = require('react-native-fbsdk-next');
  mock(sdk.AccessToken.getCurrentAccessToken).mockResolvedValue({ accessToken: 'access' });
  mock(sdk.LoginManager.logInWithPermissions).mockResolvedValue({});
  expect(await android.FACEBOOK?.signIn(onDeclined)).toEqual({ token: 'access', clientId: '42' });
});

test('Apple on Android: uses the web sign-in, and is silent only when cancelled', async () => {
  const android = openOnAndroid();
  mock(require('@invertase/react-native-apple-authentication').appleAuthAndroid.signIn)
    .mockResolvedValueOnce({ id_token: 'id', user: { name: { lastName: 'Tan' } } })
    .mockRejectedValueOnce(new Error('cancelled'))
    .mockRejectedValueOnce(new Error('no network'));
  const signIn = () => android.APPLE?.signIn(onDeclined);
  expect(await signIn()).toEqual({ token: 'id', clientId: 'service', name: ' Tan' });
  expect(await signIn()).toBeUndefined();
  await expect(signIn()).rejects.toThrow('no network');
});
