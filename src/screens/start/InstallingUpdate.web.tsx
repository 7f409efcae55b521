/** A browser has no updates to install. */
export const InstallingUpdate = () => null;
