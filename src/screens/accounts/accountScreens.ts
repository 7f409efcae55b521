// The feature's lazy entry point. Boarding is the first page, so it loads with the app.
export { CheckEmailScreen } from './CheckEmailScreen';
export { ConsentScreen } from './ConsentScreen';
export { ForgotPasswordScreen } from './ForgotPasswordScreen';
export { PreSignUpScreen } from './PreSignUpScreen';
export { SetNewPasswordScreen } from './SetNewPasswordScreen';
export { SignInScreen } from './SignInScreen';
export { SignUpScreen } from './SignUpScreen';
export { SignUpSuccessScreen } from './SignUpSuccessScreen';
