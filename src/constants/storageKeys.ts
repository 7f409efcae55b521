/** Device storage keys. Installed apps depend on these values: never change one. */

/** Cleared on sign-out. */
export const USER_KEY = 'USER';
export const ACCESS_TOKEN_KEY = 'ACCESS_TOKEN';
export const WP_TOKEN_KEY = 'WP_TOKEN';
/** Whether Today and Journey show the period view. */
export const SHOW_PERIOD_KEY = 'SHOW_PERIOD';
export const FINISH_TUTORIAL = 'FINISH_TUTORIAL';
/** The sort order of the community lists. */
export const TOPIC_SORT_BY = 'TOPIC_SORT_BY';
export const COMMENT_SORT_BY = 'COMMENT_SORT_BY';
export const GROUP_SORT_BY = 'GROUP_SORT_BY';

/** Never cleared. */
export const LATEST_INSTALLED_VERSION = 'LATEST_INSTALLED_VERSION';

/** Kept after sign-out, until another user signs in or the account is deleted. */
export const LAST_USER_ID = 'LAST_USER_ID';
export const DAILY_REMINDER_TIME = 'dailyReminderTime';
/** Which birth-control check-in she has put off, and when. */
export const CHECK_IN_PUT_OFF = 'CHECK_IN_PUT_OFF';
export const SHOW_NOTIFICATION_NO_METHOD_NFW = 'SHOW_NOTIFICATION_NO_METHOD_NFW';
/** Whether the latest notifications have been seen. */
export const DID_AWARE_NOTIFICATION = 'DID_AWARE_NOTIFICATION';
export const DID_AWARE_COMMUNITY_NOTIFICATION = 'DID_AWARE_COMMUNITY_NOTIFICATION';
/** The landing page of a student programme that must be answered first. */
export const FORCE_INTERACTION_SCREEN = 'FORCE_INTERACTION_SCREEN';
/** The campaign batch of the link that opened that page. */
export const FORCE_INTERACTION_BATCH = 'FORCE_INTERACTION_BATCH';
/** The badge count on the app icon. */
export const BADGE_NUMBER = '0';
