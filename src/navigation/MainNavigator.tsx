import { useEffect } from 'react';
import {
  PageStack,
  type StackPages,
  withoutHeader,
  withoutTitle,
} from '#/components/shared/stack/PageStack';
import { useAppForeground } from '#/hooks/useAppForeground';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { useAppDispatch, useAppSelector } from '#/store';
import { isDemoUser } from '#/store/config';
import { getCurrentUser, getIsEmployee } from '#/store/entities/users/auth';
import { checkDeviceToken } from '#/store/entities/users/deviceToken';
import { BottomTabMainNavigator } from './BottomTabMainNavigator';
import { BottomTabMainNFWNavigator } from './BottomTabMainNFWNavigator';
import { CommunityModalHost } from './CommunityModalHost';
import { DeferredLiveUpdates } from './DeferredLiveUpdates';
import { LiveChatSheet } from './LiveChatSheet';
import { LogSheet } from './LogSheet';
import { usePreload } from './lazyScreen';
import {
  ActionPlanScreen,
  AppNotificationsScreen,
  BirthControlReminderNavigator,
  COMMUNITY_PAGES,
  CycleHistoryNavigator,
  DoctorChatNavigator,
  FAQScreen,
  GreetingReviewScreen,
  JourneyScreen,
  MedicalQuestionnairesNavigator,
  MedicalResourceGuidelinesExplainationScreen,
  MyBenefitScreen,
  NFWCareTeamScreen,
  NFWConversationScreen,
  NFWInsightDetailScreen,
  PeriodInsightsNavigator,
  ProtectionStatusInfoScreen,
  SettingsNavigator,
  StudentAdvertisingNavigator,
  TelehealthDemoIntroOne,
  TelehealthDemoIntroTwo,
  TelehealthMyPlan,
  TelehealthOrderWooCommerce,
} from './screens';

function Tabs() {
  const isEmployee = useAppSelector(getIsEmployee);
  return isEmployee ? <BottomTabMainNFWNavigator /> : <BottomTabMainNavigator />;
}

const PAGES: StackPages = {
  BOTTOM_TAB_MAIN: { component: Tabs, options: withoutHeader },
  SCREEN_APP_NOTIFICATIONS: {
    component: AppNotificationsScreen,
    options: { title: 'Notifications' },
  },
  STACK_BIRTH_CONTROL_REMINDER: {
    component: BirthControlReminderNavigator,
    options: withoutHeader,
  },
  STACK_STUDENT_ADVERTISING: { component: StudentAdvertisingNavigator, options: withoutHeader },
  SCREEN_GREETING_REVIEW: { component: GreetingReviewScreen, options: withoutHeader },
  ...COMMUNITY_PAGES,
  STACK_SETTINGS: { component: SettingsNavigator, options: withoutHeader },
  SCREEN_TELEHEALTH_ORDER_WOOCOMMERCE: {
    component: TelehealthOrderWooCommerce,
    options: { title: 'Woocommerce' },
  },
  SCREEN_TELEHEALTH_MY_PLAN: { component: TelehealthMyPlan, options: withoutHeader },
  SCREEN_FAQ_WEBVIEW: { component: FAQScreen, options: { title: 'Help & FAQs' } },
  STACK_DOCTOR_CHAT: { component: DoctorChatNavigator, options: withoutHeader },
  STACK_CYCLE_HISTORY: { component: CycleHistoryNavigator, options: withoutHeader },
  STACK_MEDICAL_QUESTIONNAIRES: {
    component: MedicalQuestionnairesNavigator,
    options: withoutHeader,
  },
  SCREEN_NFW_MY_BENEFIT: { component: MyBenefitScreen, options: withoutTitle },
  SCREEN_NFW_MY_CARE_TEAM: { component: NFWCareTeamScreen, options: withoutHeader },
  SCREEN_NFW_CONVERSATION_SCREEN: { component: NFWConversationScreen, options: withoutHeader },
  SCREEN_NFW_INSIGHT_DETAILS: { component: NFWInsightDetailScreen, options: withoutHeader },
  SCREEN_ACTION_PLAN: { component: ActionPlanScreen, options: withoutHeader },
  STACK_PERIOD_INSIGHTS: { component: PeriodInsightsNavigator, options: withoutHeader },
  SCREEN_PROTECTION_STATUS_INFO: {
    component: ProtectionStatusInfoScreen,
    options: { title: 'Protection Status' },
  },
  SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION: {
    component: MedicalResourceGuidelinesExplainationScreen,
    options: { title: 'Period Status' },
  },
};

const DEMO_PAGES: StackPages = {
  SCREEN_TELEHEALTH_DEMO_INTRO_ONE: { component: TelehealthDemoIntroOne, options: withoutHeader },
  SCREEN_TELEHEALTH_DEMO_INTRO_TWO: { component: TelehealthDemoIntroTwo, options: withoutHeader },
};

const NEXT = [JourneyScreen, ActionPlanScreen, SettingsNavigator, AppNotificationsScreen];

/** The signed-in app: the tabs, and the screens that open over them. */
export function MainNavigator() {
  const dispatch = useAppDispatch();
  const isDemo = useAppSelector((state) => isDemoUser(getCurrentUser(state)));
  usePreload(NEXT);
  useAppForeground(() => checkDeviceToken(dispatch));
  useEffect(() => {
    trackCustomAttributesMoE('VISITED_APP', true);
  }, []);

  return (
    <>
      <PageStack pages={{ ...PAGES, ...(isDemo && DEMO_PAGES) }} />
      <LogSheet />
      <CommunityModalHost />
      <LiveChatSheet />
      <DeferredLiveUpdates />
    </>
  );
}
