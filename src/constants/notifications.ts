/** Notification history categories; any other value is a reminder. */
export const CATEGORY_NOTIFICATION = 1;
export const CHAT_CATEGORY_NOTIFICATION = 4;
/** Reminders with these targets can be answered once, within five days. */
const TARGETS_DISABLE_OVER_5_DAYS: readonly number[] = [7, 8];
export const REMINDER_OPEN_DAYS = 5;

/** A chat message's target is a conversation id, which can be 7 or 8 too. */
export const isAnswerableReminder = (entry: { category: number; target: number }) =>
  entry.category !== CHAT_CATEGORY_NOTIFICATION &&
  TARGETS_DISABLE_OVER_5_DAYS.includes(entry.target);

/** The API's setting types for push and email. */
export const NOTIFICATION_SETTING_TYPE = 1;
export const NOTIFICATION_EMAIL_SETTING_TYPE = 2;

/** Tab names of the two notification centres, as used in links. */
export const NOTIFICATION_HISTORY = 'History';
export const NOTIFICATION_SETTING = 'Settings';
export const COMMUNITY_NOTIFICATIONS_HISTORY = 'CommunityHistory';
export const COMMUNITY_NOTIFICATIONS_SETTING = 'CommunitySettings';

/** The title of a daily reminder contains one of these, in any case. */
export const PILL_REMINDER_SIGNAL = 'time to take';
export const PATCH_REMINDER_SIGNAL = 'time to change';

/** Values of the `mode` and `reload` params in links to Today. */
export const REFERRAL_GREETING = 'referral';
export const CHECK_IN = 'check-in';
export const FETCH_PROTECTION_STATUS = 'fetchProtectionStatuses';
