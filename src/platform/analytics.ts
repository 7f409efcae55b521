import { formatIOString, yearsSince } from '#/utils/dates';
import { analyticsService } from './analyticsService';
import type { AnalyticsCalls, Cart } from './analyticsService.types';

/** Free text in an event's parameters is cut to this length, with `truncateString`. */
export const FB_PARAMS_MAX_LENGTH = 97;

let isCollecting = true;

/** Analytics never fails its caller. */
async function call<Name extends keyof AnalyticsCalls>(name: Name, ...args: AnalyticsCalls[Name]) {
  try {
    await analyticsService[name](...args);
  } catch (error) {
    console.log('Unable to tag analytics event:', error);
  }
}

function send<Name extends keyof AnalyticsCalls>(name: Name, ...args: AnalyticsCalls[Name]) {
  if (isCollecting) call(name, ...args);
}

/** Event names and their parameters. */
type AnalyticsEvents = {
  // Account and settings
  change_usage_time_taken: undefined;
  change_usage_method: undefined;
  change_method: undefined;
  update_user_information: undefined;
  change_password: undefined;
  delete_account: undefined;
  change_country: undefined;
  select_tracker: { trackType: string };
  press_tracker_options: undefined;
  send_report: undefined;
  open_live_chat: undefined;
  open_notification: {
    notification_name?: string;
    notification_message: string;
    notification_title: string;
  };
  invite_friend: undefined;
  open_rate_app: undefined;
  provide_suggestion: undefined;
  close_student_ads: undefined;
  // Tracking
  log_activity: { logType: string };
  click_log_addNote: undefined;
  click_home_submitBenefits: undefined;
  click_home_submitSymptoms: undefined;
  click_activityHistory_deleteLog: undefined;
  click_activityHistory_editStartedNewPack: undefined;
  click_activityHistory_editNote: undefined;
  click_symptomHistory_delete: undefined;
  action_plans: { ap_title: string; ap_value: string };
  open_referral_greeting: undefined;
  // Care and shop
  press_book_product: { product: string };
  confirm_appointment: undefined;
  book_consultant: undefined;
  open_chat_with_doctor: undefined;
  start_new_dc_conversation: undefined;
  complete_dc_tutorials: undefined;
  buy_more_messages: undefined;
  payment_method: { payment_name?: string };
  click_shopNow_products: undefined;
  [product: `click_shopNow_${string}`]: undefined;
  click_telehealth_cart: undefined;
  // Community
  join_community: undefined;
  view_group_detail: { groupId: string; groupName: string };
  view_topic_detail: { topicId: string; topicName: string };
  submit_topic: undefined;
  like_topic: undefined;
  submit_comment: undefined;
  like_comment: undefined;
  filter_doctor_responses: undefined;
  language_adjustments: undefined;
  share_community_topic: undefined;
  community_tag: { tag: string };
  click_community_blockThisUser: undefined;
  click_community_hideThisTopic: undefined;
  click_community_report: undefined;
  click_community_copyLink: undefined;
  click_community_unblock: undefined;
  // Not sent yet. Joining a group is recorded by `trackJoinGroup`.
  join_group: undefined;
  leave_group: undefined;
  cmty_upload_img: undefined;
  press_tracker: undefined;
  get_more_messages: undefined;
  pay_more_messages: undefined;
};

/** The user fields sent with analytics events. */
type Visitor = {
  id: string | number;
  email?: string;
  name?: string;
  country?: string;
  birthDate?: string;
  sex?: string;
  /** The contraceptive method's key. */
  contraceptive?: string;
};

export function trackEvent<Name extends keyof AnalyticsEvents>(
  name: Name,
  ...[params]: AnalyticsEvents[Name] extends undefined ? [] : [AnalyticsEvents[Name]]
) {
  send('logEvent', name, params ?? {});
}

export function trackScreen(name: string) {
  send('logScreenView', { screen_class: name, screen_name: name });
}

export function trackUserSignIn(user: Pick<Visitor, 'id' | 'email' | 'country'>, method = 'email') {
  send('setUserId', String(user.id));
  send('setUserProperties', { email: user.email ?? null, country: user.country ?? null });
  send('logLogin', { method });
}

export const trackUserSignUp = (method = 'email') => send('logSignUp', { method });

/** Sets the user properties and the default parameters of later events. */
export function trackUserData(user: Visitor) {
  const { id, email, name, country, contraceptive: method } = user;
  send('setUserProperties', {
    user_email: email ?? null,
    user_country: country ?? null,
    user_method: method ?? null,
    user_age: yearsSince(user.birthDate)?.toString() ?? null,
    user_gender: user.sex ?? null,
  });
  const createdAt = formatIOString(new Date());
  send('setDefaultEventParameters', { userId: id, email, name, country, method, createdAt });
}

/** Called on sign-out, so that later events are not attributed to the previous user. */
export function clearTrackedUser() {
  send('setUserId', null);
  send('setUserProperties', {
    email: null,
    country: null,
    user_email: null,
    user_country: null,
    user_method: null,
    user_age: null,
    user_gender: null,
  });
  send('setDefaultEventParameters', null);
}

export const trackAddToCart = (cart: Cart) => send('logAddToCart', cart);

export const trackJoinGroup = (group: { group_id: string }) => send('logJoinGroup', group);

/** Enables or disables analytics collection. */
export function setAnalytics(isOn: boolean) {
  isCollecting = isOn;
  call('setCollectionEnabled', isOn);
}
