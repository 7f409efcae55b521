import { recordServiceCall } from './serviceCalls';

/**
 * The marketing service. Its SDK builds only with its owner's account, so phones report its calls
 * as the browser does; where a build has one, this is the module that the SDK goes into.
 */
const tell = (call: string, ...args: unknown[]) => recordServiceCall('marketing', call, ...args);

const now = () => new Date().toISOString();

type MarketingEvent =
  | 'User_Sign up_Clicked'
  | 'User_Consent_Accepted'
  | 'User_Delete Account_Clicked'
  | 'User_Invite Friends_Clicked'
  | "User_Let's Chat Zendesk_Clicked"
  | 'User_Book A Consultant_Clicked'
  | 'User_Get Stated_Clicked'
  | 'User_Telehealth_Joined'
  | 'User_Telehealth PH Product_Clicked'
  | 'User_Appointment Slot_Continue Clicked'
  | 'User_DC Tutorials_Completed'
  | 'User_DC Buy More_Clicked'
  | 'User_DC Proceed to Checkout_Clicked'
  | 'User_DC Checkout_Clicked';

/** What is known of a user, by name. */
type Attributes = {
  VISITED_APP: boolean;
  SET_UP_PROFILE: boolean;
  STUDENT_AT_NOLU: boolean;
  NFW_USER: boolean;
  INACTIVE_USER: boolean;
  COUNTRY: string;
  COMMUNITY_GROUP_JOINED: number;
};

/** When a user last did something, by name. */
type Moment =
  | 'SIGNED_UP_CLICKED'
  | 'SIGN_UP'
  | 'LOGGED_IN_CLICKED'
  | 'LOGGED_OUT'
  | 'DELETED_ACCOUNT'
  | 'INVITE_FRIENDS'
  | 'INSIGHTS_VIEW'
  | 'NFW_INSIGHTS_CLICKED'
  | 'PERIOD_INSIGHTS_CLICKED'
  | 'ACTION_PLAN_VIEW'
  | 'COMMUNITY_JOINED'
  | 'TELEHEALTH_JOINED'
  | 'GET_STARTED_CLICKED'
  | 'PH_PRODUCT_CLICKED'
  | 'COMPLETE_DC_TUTORIALS'
  | 'BUY_MORE_MESSAGE_CLICKED';

export const initMarketing = () => tell('initialize');

/** Whether this start is the first one of all, or the first one of a new version. */
export const trackAppStatus = (status: 'Install' | 'Update') => tell('setAppStatus', status);

export const trackSimpleEvent = (event: MarketingEvent) =>
  tell('trackEvent', event, { click_date: now() });

export const trackLoginEvent = (provider: 'Google' | 'Facebook' | 'Apple' | 'Email') =>
  tell('trackEvent', 'User_Sign in_Clicked', { click_date: now(), provider });

export const trackCustomAttributesMoE = <Name extends keyof Attributes>(
  name: Name,
  value: Attributes[Name],
) => tell('setUserAttribute', name, value);

export const trackCustomAttributesDateTimeMoE = (name: Moment, time = now()) =>
  tell('setUserAttributeISODateString', name, time);

/** Who the user is, in the fields that the service itself has; what is not known stays as it was. */
export function setMarketingUser(user: {
  email?: string;
  name?: string;
  /** An instant. */
  birthday?: string;
  gender?: string;
}) {
  if (user.email) tell('setUserUniqueID', user.email);
  if (user.email) tell('setUserEmailID', user.email);
  if (user.name) tell('setUserName', user.name);
  if (user.birthday) tell('setUserBirthday', user.birthday);
  if (user.gender) tell('setUserGender', user.gender);
}

export const clearMarketingUser = () => tell('logout');

export const setMarketingPushToken = (token: string) => tell('passPushToken', token);

/** Hands on a push that came while the app was open: some are the service's own. */
export const passMarketingPush = (data: Record<string, unknown>) => tell('passPushPayload', data);

/** Lets the service show what it wants to say within the app. */
export const showMarketingMessages = () => tell('showInApp');
