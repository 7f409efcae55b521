/**
 * Every route of the app by name: which navigator holds which routes, and what a route is opened with.
 * A name without routes of its own is a screen. The same name may stand in several navigators.
 */
const METHOD_QUESTIONS = [
  'SCREEN_QUESTIONNAIRE_3',
  'SCREEN_QUESTIONNAIRE_4',
  'SCREEN_QUESTIONNAIRE_5',
  'SCREEN_QUESTIONNAIRE_5_A',
  'SCREEN_QUESTIONNAIRE_6',
] as const;
const TRACKING_QUESTIONS = [
  'SCREEN_QUESTIONNAIRE_1',
  'SCREEN_QUESTIONNAIRE_TRACKING',
  'SCREEN_LAST_PERIOD_QUESTIONNAIRE',
  'SCREEN_PERIOD_AVERAGE_CYCLE_QUESTIONNAIRE',
  'SCREEN_DAYS_PERIOD_LAST',
  ...METHOD_QUESTIONS,
  'SCREEN_QUESTIONNAIRE_FINISH',
] as const;

export const NAVIGATORS = {
  STACK_ROOT: [
    'STACK_AUTH',
    'SCREEN_SET_NEW_PASSWORD',
    'STACK_STUDENT_ADVERTISING',
    'SCREEN_CONSENT',
    'STACK_NFW_QUESTIONNAIRE',
    'STACK_QUESTIONNAIRE',
    'SCREEN_NFW_CARE_TEAM',
    'STACK_PERIOD_INTRODUCTION',
    'STACK_MAIN',
  ],
  STACK_AUTH: [
    'SCREEN_BOARDING',
    'STACK_SIGN_IN',
    'STACK_SIGN_UP',
    'SCREEN_SIGN_UP_SUCCESS',
    'SCREEN_CHECK_EMAIL',
    'SCREEN_PRE_SIGN_UP',
    'SCREEN_FORGOT_PASSWORD',
    'SCREEN_SET_NEW_PASSWORD',
  ],
  STACK_SIGN_IN: ['SCREEN_SIGN_IN'],
  STACK_SIGN_UP: ['SCREEN_SIGN_UP'],
  STACK_QUESTIONNAIRE: TRACKING_QUESTIONS,
  STACK_PERIOD_INTRODUCTION: ['SCREEN_PERIOD_INTRODUCTION', ...TRACKING_QUESTIONS],
  STACK_MAIN: [
    'BOTTOM_TAB_MAIN',
    'SCREEN_APP_NOTIFICATIONS',
    'SCREEN_COMMUNITY_NOTIFICATIONS',
    'STACK_SETTINGS',
    'SCREEN_PROTECTION_STATUS_INFO',
    'SCREEN_FAQ_WEBVIEW',
    'SCREEN_TOPIC_DETAIL',
    'STACK_MEDICAL_QUESTIONNAIRES',
    'STACK_PERIOD_INSIGHTS',
    'STACK_DOCTOR_CHAT',
    'SCREEN_MEDICAL_RESOURCE_GUIDELINES_EXPLAINATION',
    'STACK_CYCLE_HISTORY',
    'SCREEN_ACTION_PLAN',
  ],
  BOTTOM_TAB_MAIN: [
    'STACK_HOME',
    'STACK_NFW_GET_CARE',
    'STACK_INSIGHTS',
    'SCREEN_DOCTOR_CHAT_MAIN',
    'SCREEN_NFW_TRACKERS',
    'STACK_COMMUNITY',
    'STACK_TELEHEALTH',
  ],
  STACK_HOME: ['TOP_TAB_HOME', 'SCREEN_REFERRAL', 'SCREEN_ACHIEVEMENTS'],
  SCREEN_NFW_TRACKERS: ['TOP_TAB_HOME', 'SCREEN_REFERRAL', 'SCREEN_ACHIEVEMENTS'],
  TOP_TAB_HOME: ['STACK_TODAY', 'STACK_JOURNEY'],
  STACK_TODAY: ['SCREEN_TODAY'],
  STACK_JOURNEY: ['SCREEN_JOURNEY'],
  STACK_INSIGHTS: ['SCREEN_INSIGHTS'],
  STACK_TELEHEALTH: [
    'SCREEN_TELEHEALTH',
    'SCREEN_TELEHEALTH_PRODUCTS',
    'SCREEN_TELEHEALTH_PRODUCT',
    'SCREEN_TELEHEALTH_HISTORY',
  ],
  STACK_CYCLE_HISTORY: ['SCREEN_CYCLE_HISTORY', 'SCREEN_EDIT_CYCLE'],
  STACK_SETTINGS: [
    'SCREEN_SETTINGS',
    'SCREEN_TELEHEALTH_HISTORY',
    'STACK_CHANGE_TRACKING',
    'STACK_CHANGE_METHOD_QUESTIONNAIRE',
  ],
  STACK_CHANGE_TRACKING: TRACKING_QUESTIONS,
  STACK_CHANGE_METHOD_QUESTIONNAIRE: METHOD_QUESTIONS,
} as const;

export type NavigatorName = keyof typeof NAVIGATORS;
export type RouteName = NavigatorName | (typeof NAVIGATORS)[NavigatorName][number];

/** What a route is opened with; one that is not named here is opened with nothing. */
export type RouteParams = {
  /** An account of an employer's edition is greeted with other words. */
  SCREEN_SIGN_IN: { email?: string; isNormarUser?: boolean };
  SCREEN_PRE_SIGN_UP: { email?: string };
  /** Joins, or completes the profile of an account that exists. */
  SCREEN_SIGN_UP: { email?: string; isUpdateProfile?: boolean };
  /** Opens the live chat, with her first words and after a moment if these are given. */
  SCREEN_TODAY: {
    shouldDisplayLiveChat?: boolean | string;
    liveChatMessage?: string;
    timeout?: number;
  };
  /** Which of her lists is in front. */
  SCREEN_TELEHEALTH_HISTORY: { selectedCategory?: string };
  SCREEN_TELEHEALTH_PRODUCT: { productKey: string };
  /** Her history stands in Telehealth too: from elsewhere it is opened among her settings. */
  STACK_SETTINGS:
    | { screen: 'SCREEN_TELEHEALTH_HISTORY'; params: RouteParams['SCREEN_TELEHEALTH_HISTORY'] }
    | undefined;
  SCREEN_EDIT_CYCLE: { cycleId: string | number };
  /** On which of its tabs it opens. */
  SCREEN_APP_NOTIFICATIONS: { selectedCategory?: 'History' | 'Settings' };
};

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name]
  : undefined;
