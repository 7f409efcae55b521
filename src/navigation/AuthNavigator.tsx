import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { Icon } from '#/components/elements/icons/Icon';
import { preloadPictures } from '#/components/elements/icons/usePicture';
import { getScreenOptions } from '#/components/shared/stack/getScreenOptions';
import { withoutHeader } from '#/components/shared/stack/PageStack';
import { screenLayout } from '#/components/shared/stack/screenLayout';
import { palette } from '#/constants/theme';
import { BoardingScreen } from '#/screens/accounts/BoardingScreen';
import { usePreload } from './lazyScreen';
import {
  CheckEmailScreen,
  ForgotPasswordScreen,
  PreSignUpScreen,
  SetNewPasswordScreen,
  SignInScreen,
  SignUpScreen,
  SignUpSuccessScreen,
} from './screens';

const Stack = createNativeStackNavigator();
const SignInStack = createNativeStackNavigator();
const SignUpStack = createNativeStackNavigator();

const LogoTitle = () => (
  <Icon type="image" name="logo-black" width={70} height={20} aria-label="Nolu" />
);

const screenOptions = getScreenOptions({
  headerStyle: { backgroundColor: palette.white },
  headerTitle: LogoTitle,
});

const SignInNavigator = () => (
  <SignInStack.Navigator screenOptions={screenOptions} screenLayout={screenLayout}>
    <SignInStack.Screen name="SCREEN_SIGN_IN" component={SignInScreen} />
  </SignInStack.Navigator>
);

const SignUpNavigator = () => (
  <SignUpStack.Navigator
    screenOptions={getScreenOptions(withoutHeader)}
    screenLayout={screenLayout}
  >
    <SignUpStack.Screen name="SCREEN_SIGN_UP" component={SignUpScreen} />
  </SignUpStack.Navigator>
);

/** Screens and assets to preload while the user is signed out. */
const NEXT = [
  CheckEmailScreen,
  SignInScreen,
  PreSignUpScreen,
  SignUpScreen,
  SignUpSuccessScreen,
  ForgotPasswordScreen,
  { preload: preloadPictures },
];

/** The signed-out stack: sign-up and sign-in. */
export function AuthNavigator() {
  usePreload(NEXT);
  return (
    <Stack.Navigator screenOptions={screenOptions} screenLayout={screenLayout}>
      <Stack.Screen name="SCREEN_BOARDING" component={BoardingScreen} options={withoutHeader} />
      <Stack.Screen name="STACK_SIGN_IN" component={SignInNavigator} options={withoutHeader} />
      <Stack.Screen name="STACK_SIGN_UP" component={SignUpNavigator} />
      <Stack.Screen name="SCREEN_CHECK_EMAIL" component={CheckEmailScreen} />
      <Stack.Screen name="SCREEN_FORGOT_PASSWORD" component={ForgotPasswordScreen} />
      <Stack.Screen name="SCREEN_PRE_SIGN_UP" component={PreSignUpScreen} />
      <Stack.Screen
        name="SCREEN_SIGN_UP_SUCCESS"
        component={SignUpSuccessScreen}
        options={withoutHeader}
      />
      <Stack.Screen
        name="SCREEN_SET_NEW_PASSWORD"
        component={SetNewPasswordScreen}
        options={withoutHeader}
      />
    </Stack.Navigator>
  );
}
