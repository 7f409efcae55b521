import { marketingSdk } from './marketingSdk';
import type { MarketingCalls } from './marketingSdk.types';
import { recordServiceCall } from './serviceCalls';

/** Passes a call to the marketing service, and records it on the local server. */
function send<Call extends keyof MarketingCalls>(call: Call, ...args: MarketingCalls[Call]) {
  recordServiceCall('marketing', call, ...args);
  marketingSdk?.[call](...args);
}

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

/** Custom user attributes. */
type Attributes = {
  VISITED_APP: boolean;
  SET_UP_PROFILE: boolean;
  STUDENT_AT_NOLU: boolean;
  NFW_USER: boolean;
  INACTIVE_USER: boolean;
  COUNTRY: string;
  COMMUNITY_GROUP_JOINED: number;
};

/** User attributes that hold the time of an action. */
type TimeAttribute =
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

export const initMarketing = () => send('initialize');

/** Reports the first launch after an install or an update. */
export const trackAppStatus = (status: 'Install' | 'Update') => send('setAppStatus', status);

export const trackSimpleEvent = (event: MarketingEvent) =>
  send('trackEvent', event, { click_date: now() });

export const trackLoginEvent = (provider: 'Google' | 'Facebook' | 'Apple' | 'Email') =>
  send('trackEvent', 'User_Sign in_Clicked', { click_date: now(), provider });

export const trackCustomAttributesMoE = <Name extends keyof Attributes>(
  name: Name,
  value: Attributes[Name],
) => send('setUserAttribute', name, value);

export const trackCustomAttributesDateTimeMoE = (name: TimeAttribute, time = now()) =>
  send('setUserAttributeISODateString', name, time);

/** Sets the service's built-in user fields; missing fields are left unchanged. */
export function setMarketingUser(user: {
  email?: string;
  name?: string;
  /** ISO timestamp. */
  birthday?: string;
  gender?: string;
}) {
  if (user.email) send('identifyUser', user.email);
  if (user.email) send('setUserEmailID', user.email);
  if (user.name) send('setUserName', user.name);
  if (user.birthday) send('setUserBirthday', user.birthday);
  if (user.gender) send('setUserGender', user.gender);
}

export const clearMarketingUser = () => send('logout');

export const setMarketingPushToken = (token: string) => send('passFcmPushToken', token);

/** Forwards a foreground push, which may belong to the marketing service. */
export const passMarketingPush = (data: Record<string, unknown>) =>
  send('passFcmPushPayload', data);

/** Allows the service to show its in-app messages. */
export const showMarketingMessages = () => send('showInApp');
