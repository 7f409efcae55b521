import { lazyScreen } from './lazyScreen';

/** Every page of the app, each loaded when it is first opened. */
export const ComingScreen = lazyScreen(
  () => import('#/screens/coming/ComingScreen'),
  'ComingScreen',
);

export const CheckEmailScreen = lazyScreen(
  () => import('#/screens/accounts/CheckEmailScreen'),
  'CheckEmailScreen',
);
export const PreSignUpScreen = lazyScreen(
  () => import('#/screens/accounts/PreSignUpScreen'),
  'PreSignUpScreen',
);
export const SignUpScreen = lazyScreen(
  () => import('#/screens/accounts/SignUpScreen'),
  'SignUpScreen',
);
export const SignUpSuccessScreen = lazyScreen(
  () => import('#/screens/accounts/SignUpSuccessScreen'),
  'SignUpSuccessScreen',
);
export const SignInScreen = lazyScreen(
  () => import('#/screens/accounts/SignInScreen'),
  'SignInScreen',
);
export const ForgotPasswordScreen = lazyScreen(
  () => import('#/screens/accounts/ForgotPasswordScreen'),
  'ForgotPasswordScreen',
);
export const SetNewPasswordScreen = lazyScreen(
  () => import('#/screens/accounts/SetNewPasswordScreen'),
  'SetNewPasswordScreen',
);
export const ConsentScreen = lazyScreen(
  () => import('#/screens/accounts/ConsentScreen'),
  'ConsentScreen',
);

export const SettingsScreen = lazyScreen(
  () => import('#/screens/settings/SettingsScreen'),
  'SettingsScreen',
);

const loadQuestions = () => import('#/screens/questionnaire/QuestionStack');
export const QuestionnaireNavigator = lazyScreen(loadQuestions, 'QuestionnaireNavigator');
export const PeriodIntroductionNavigator = lazyScreen(loadQuestions, 'PeriodIntroductionNavigator');
export const ChangeMethodNavigator = lazyScreen(loadQuestions, 'ChangeMethodNavigator');
export const ChangeTrackNavigator = lazyScreen(loadQuestions, 'ChangeTrackNavigator');

export const JourneyScreen = lazyScreen(
  () => import('#/screens/journey/JourneyScreen'),
  'JourneyScreen',
);

export const TodayScreen = lazyScreen(() => import('#/screens/today/TodayScreen'), 'TodayScreen');

/** No page, but as late: the log sheet, which every page can open. */
export const TodayLogModal = lazyScreen(
  () => import('#/screens/log/TodayLogModal'),
  'TodayLogModal',
);

export const TelehealthHistoryScreen = lazyScreen(
  () => import('#/screens/history/TelehealthHistoryScreen'),
  'TelehealthHistoryScreen',
);
export const CycleHistoryScreen = lazyScreen(
  () => import('#/screens/history/CycleHistoryScreen'),
  'CycleHistoryScreen',
);
export const EditCycleScreen = lazyScreen(
  () => import('#/screens/history/EditCycleScreen'),
  'EditCycleScreen',
);
export const ProtectionStatusInfoScreen = lazyScreen(
  () => import('#/screens/statusInfo/ProtectionStatusInfoScreen'),
  'ProtectionStatusInfoScreen',
);
export const MedicalResourceGuidelinesExplainationScreen = lazyScreen(
  () => import('#/screens/statusInfo/MedicalResourceGuidelinesExplainationScreen'),
  'MedicalResourceGuidelinesExplainationScreen',
);
