/** Phone screen readers restore their position themselves. */
export const RestoreFocus = () => null;
