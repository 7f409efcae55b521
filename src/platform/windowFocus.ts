/** A phone's app is either in the foreground or not: see `useAppForeground`. */
export const onWindowFocus = (_listener: () => void) => () => undefined;
