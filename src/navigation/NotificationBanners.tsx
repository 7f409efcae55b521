/** Phones show notifications themselves. */
export const NotificationBanners = () => null;
