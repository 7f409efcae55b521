/** The calls that the app makes to the marketing service, each with its arguments. Times are ISO texts. */
export type MarketingCalls = {
  initialize: [];
  setAppStatus: [status: 'Install' | 'Update'];
  trackEvent: [name: string, properties: { click_date: string; provider?: string }];
  identifyUser: [id: string];
  setUserEmailID: [email: string];
  setUserName: [name: string];
  setUserBirthday: [time: string];
  setUserGender: [gender: string];
  setUserAttribute: [name: string, value: string | number | boolean];
  setUserAttributeISODateString: [name: string, time: string];
  passFcmPushToken: [token: string];
  passFcmPushPayload: [data: Record<string, unknown>];
  showInApp: [];
  logout: [];
};

export type MarketingSdk = {
  [Call in keyof MarketingCalls]: (...args: MarketingCalls[Call]) => void;
};
