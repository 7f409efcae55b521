/** The categories in her history of notifications; every other one is a reminder. */
export const CATEGORY_NOTIFICATION = 1;
export const CHAT_CATEGORY_NOTIFICATION = 4;
/** Reminders with these targets can be answered once, within five days. */
export const TARGETS_DISABLE_OVER_5_DAYS: readonly number[] = [7, 8];

/** The settings for pushes and for mails, by the numbers that the servers know. */
export const NOTIFICATION_SETTING_TYPE = 1;
export const NOTIFICATION_EMAIL_SETTING_TYPE = 2;

/** The tabs of the two notification centres, as links name them. */
export const NOTIFICATION_HISTORY = 'History';
export const NOTIFICATION_SETTING = 'Settings';
export const COMMUNITY_NOTIFICATIONS_HISTORY = 'CommunityHistory';
export const COMMUNITY_NOTIFICATIONS_SETTING = 'CommunitySettings';

/** What a link may ask of Today: as its `mode`, and as its `reload`. */
export const REFERRAL_GREETING = 'referral';
export const FETCH_PROTECTION_STATUS = 'fetchProtectionStatuses';
