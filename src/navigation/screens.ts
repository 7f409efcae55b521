// One `import()` per feature: with one per screen, the code that two screens share would load at start-up.
import { withoutHeader, withoutTitle } from '#/components/shared/stack/PageStack';
import { withNarrowHeader } from '#/components/shared/stack/withNarrowHeader';
import { lazyScreen } from './lazyScreen';

// Accounts
const accounts = () => import('#/screens/accounts/accountScreens');
export const CheckEmailScreen = lazyScreen(accounts, 'CheckEmailScreen');
export const ConsentScreen = lazyScreen(accounts, 'ConsentScreen');
export const ForgotPasswordScreen = lazyScreen(accounts, 'ForgotPasswordScreen');
export const PreSignUpScreen = lazyScreen(accounts, 'PreSignUpScreen');
export const SetNewPasswordScreen = lazyScreen(accounts, 'SetNewPasswordScreen');
export const SignInScreen = lazyScreen(accounts, 'SignInScreen');
export const SignUpScreen = lazyScreen(accounts, 'SignUpScreen');
export const SignUpSuccessScreen = lazyScreen(accounts, 'SignUpSuccessScreen');

// Tracking set-up
const questionnaire = () => import('#/screens/questionnaire/QuestionStack');
export const QuestionnaireNavigator = lazyScreen(questionnaire, 'QuestionnaireNavigator');
export const PeriodIntroductionNavigator = lazyScreen(questionnaire, 'PeriodIntroductionNavigator');
const ChangeMethodNavigator = lazyScreen(questionnaire, 'ChangeMethodNavigator');
const ChangeUsageMethodNavigator = lazyScreen(questionnaire, 'ChangeUsageMethodNavigator');
const ChangeTrackNavigator = lazyScreen(questionnaire, 'ChangeTrackNavigator');

// Today, Journey and logging
export const TodayScreen = lazyScreen(() => import('#/screens/today/TodayScreen'), 'TodayScreen');
export const JourneyScreen = lazyScreen(
  () => import('#/screens/journey/JourneyScreen'),
  'JourneyScreen',
);
export const TodayLogModal = lazyScreen(
  () => import('#/screens/log/TodayLogModal'),
  'TodayLogModal',
  {},
  null,
);

const statusInfo = () => import('#/screens/statusInfo/statusInfoScreens');
export const MedicalResourceGuidelinesExplainationScreen = lazyScreen(
  statusInfo,
  'MedicalResourceGuidelinesExplainationScreen',
);
export const ProtectionStatusInfoScreen = lazyScreen(statusInfo, 'ProtectionStatusInfoScreen');

// History
const history = () => import('#/screens/history/HistoryNavigator');
export const CycleHistoryNavigator = lazyScreen(history, 'CycleHistoryNavigator');
const HISTORY_PAGE = {
  component: lazyScreen(history, 'TelehealthHistoryScreen'),
  options: { title: 'My History' },
};

// Insights
const insights = () => import('#/screens/insights/InsightsNavigator');
export const InsightsNavigator = lazyScreen(insights, 'InsightsNavigator');
export const PeriodInsightsNavigator = lazyScreen(insights, 'PeriodInsightsNavigator');
export const ActionPlanScreen = lazyScreen(insights, 'ActionPlanScreen');

// Telehealth
const telehealth = () => import('#/screens/telehealth/TelehealthNavigator');
export const TelehealthNavigator = lazyScreen(telehealth, 'TelehealthNavigator', {
  guestPages: { SCREEN_TELEHEALTH_HISTORY: HISTORY_PAGE },
});
export const TelehealthDemoIntroOne = lazyScreen(telehealth, 'TelehealthDemoIntroOne');
export const TelehealthDemoIntroTwo = lazyScreen(telehealth, 'TelehealthDemoIntroTwo');
export const TelehealthMyPlan = lazyScreen(telehealth, 'TelehealthMyPlan');
export const TelehealthOrderWooCommerce = lazyScreen(telehealth, 'TelehealthOrderWooCommerce');
const TELEHEALTH_PAGES = {
  SCREEN_TELEHEALTH_PRODUCT: {
    component: lazyScreen(telehealth, 'TelehealthProductScreen'),
    options: withoutHeader,
  },
  SCREEN_TELEHEALTH_ORDER_STATUS: {
    component: lazyScreen(telehealth, 'TelehealthOrderStatusScreen'),
    options: { title: 'Order Status' },
  },
};

// Medical questionnaires
export const MedicalQuestionnairesNavigator = lazyScreen(
  () => import('#/screens/medical/MedicalQuestionnairesNavigator'),
  'MedicalQuestionnairesNavigator',
);

// Doctor chat
const doctorChat = () => import('#/screens/doctorChat/DoctorChatNavigator');
export const DoctorChatNavigator = lazyScreen(doctorChat, 'DoctorChatNavigator');
export const DoctorChatMain = lazyScreen(doctorChat, 'DoctorChatMain');
export const NotAvailableScreen = lazyScreen(doctorChat, 'NotAvailableScreen');

// Employer edition
const employer = () => import('#/screens/employer/employerScreens');
const FINISH_PAGE = { component: lazyScreen(questionnaire, 'QuestionnaireFinishScreen') };
export const NFWQuestionnairesNavigator = lazyScreen(employer, 'NFWQuestionnairesNavigator', {
  guestPages: { SCREEN_QUESTIONNAIRE_FINISH: FINISH_PAGE },
});
export const NFWCareTeamScreen = lazyScreen(employer, 'NFWCareTeamScreen');
export const NFWHomeNavigator = lazyScreen(employer, 'NFWHomeNavigator');
export const GetCaresNavigator = lazyScreen(employer, 'GetCaresNavigator');
export const NFWInsightNavigator = lazyScreen(employer, 'NFWInsightNavigator');
export const MyBenefitScreen = lazyScreen(employer, 'MyBenefitScreen');
export const NFWConversationScreen = lazyScreen(employer, 'NFWConversationScreen');
export const NFWInsightDetailScreen = lazyScreen(employer, 'NFWInsightDetailScreen');

// Notifications and engagement
const notifications = () => import('#/screens/notifications/notificationScreens');
export const AppNotificationsScreen = lazyScreen(notifications, 'AppNotificationsScreen');
export const BirthControlReminderNavigator = lazyScreen(
  notifications,
  'BirthControlReminderNavigator',
);
const NOTIFICATION_PAGES = {
  SCREEN_NOTIFICATIONS_GENERAL: {
    component: lazyScreen(notifications, 'NotificationsGeneral'),
    options: { title: 'Notifications' },
  },
  SCREEN_EMAIL_NOTIFICATIONS: {
    component: lazyScreen(notifications, 'EmailNotificationsScreen'),
    options: { title: 'Email Notifications' },
  },
};

const engagement = () => import('#/screens/engagement/engagementScreens');
export const AchievementsScreen = lazyScreen(engagement, 'AchievementsScreen');
export const GreetingReviewScreen = lazyScreen(engagement, 'GreetingReviewScreen');
export const ReferralScreen = lazyScreen(engagement, 'ReferralScreen');
export const StudentAdvertisingNavigator = lazyScreen(engagement, 'StudentAdvertisingNavigator');

// Settings
const settings = () => import('#/screens/settings/SettingsNavigator');
export const FAQScreen = lazyScreen(settings, 'FAQScreen');
export const ChangeMethodModal = lazyScreen(settings, 'ChangeMethodModal', {}, null);
const HELP_CENTRE_PAGE = {
  component: lazyScreen(settings, 'HelpCentreScreen'),
  options: { title: 'Help Centre' },
};
export const SettingsNavigator = lazyScreen(settings, 'SettingsNavigator', {
  guestPages: {
    SCREEN_TELEHEALTH_HISTORY: HISTORY_PAGE,
    ...TELEHEALTH_PAGES,
    ...NOTIFICATION_PAGES,
    STACK_CHANGE_METHOD_QUESTIONNAIRE: { component: ChangeMethodNavigator, options: withoutHeader },
    STACK_CHANGE_USAGE_METHOD_QUESTIONNAIRE: {
      component: ChangeUsageMethodNavigator,
      options: withoutHeader,
    },
    STACK_CHANGE_TRACKING: { component: ChangeTrackNavigator, options: withoutHeader },
  },
});

// Community
const community = () => import('#/screens/community/CommunityNavigator');
export const CommunityNavigator = lazyScreen(community, 'CommunityNavigator', {
  guestPages: { SCREEN_HELP_CENTRE: HELP_CENTRE_PAGE },
});
export const CommunityModals = lazyScreen(community, 'CommunityModals', {}, null);
/** The community's pages that cover the tab bar. */
export const COMMUNITY_PAGES = {
  SCREEN_TOPIC_DETAIL: {
    component: lazyScreen(community, 'TopicDetailScreen'),
    options: withNarrowHeader,
  },
  SCREEN_GROUP_DETAIL: {
    component: lazyScreen(community, 'GroupDetailScreen'),
    options: withNarrowHeader,
  },
  SCREEN_COMMUNITY_NEW_TOPIC: {
    component: lazyScreen(community, 'CommunityNewTopic'),
    options: withoutTitle,
  },
  SCREEN_COMMUNITY_NOTIFICATIONS: {
    component: lazyScreen(community, 'CommunityNotificationsScreen'),
    options: { title: 'Community Notifications' },
  },
  SCREEN_COMMUNITY_TAG_NOT_AVAILABLE: {
    component: lazyScreen(community, 'CommunityTagNotAvailable'),
    options: withoutHeader,
  },
};
