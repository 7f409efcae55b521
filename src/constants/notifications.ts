/** The tabs of the notification centre; a push names the one that it belongs to. */
export const NOTIFICATION_HISTORY = 'History';
export const NOTIFICATION_SETTING = 'Settings';

/** Opens the referral greeting on Today. */
export const REFERRAL_GREETING = 'referral';
/** In the link of a push: Today asks for the protection status again. */
export const FETCH_PROTECTION_STATUS = 'fetchProtectionStatuses';
