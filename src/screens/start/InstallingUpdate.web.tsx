/** Browsers have no over-the-air updates. */
export const InstallingUpdate = () => null;
