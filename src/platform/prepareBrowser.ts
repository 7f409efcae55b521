/** Phones need no preparation. */
export const prepareBrowser = () => undefined;
