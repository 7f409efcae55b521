/** A phone runs the app once. */
export const onRemovedInOtherTab = (_key: string, _listener: () => void) => () => undefined;
