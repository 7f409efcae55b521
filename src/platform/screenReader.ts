/** Phone screen readers move to a new screen automatically. */
export const focusPage = () => undefined;
