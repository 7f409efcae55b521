/** Only a browser has a history of its own. */
export const syncBrowserHistory = () => undefined;

export const getPagesBeforeReload = () => undefined;
