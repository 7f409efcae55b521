type CartItem = { item_name: string; price: number; item_variant?: string; quantity: number };
export type Cart = { currency: string; items: CartItem[]; value: number };

/** The calls that the app makes to the analytics service, each with its arguments. */
export type AnalyticsCalls = {
  setCollectionEnabled: [isOn: boolean];
  logEvent: [name: string, params: Record<string, unknown>];
  logScreenView: [{ screen_class: string; screen_name: string }];
  logLogin: [{ method: string }];
  logSignUp: [{ method: string }];
  logAddToCart: [Cart];
  logJoinGroup: [{ group_id: string }];
  setUserId: [string | null];
  setUserProperties: [Record<string, string | null>];
  setDefaultEventParameters: [Record<string, string | number | undefined> | null];
};

export type AnalyticsService = {
  [Call in keyof AnalyticsCalls]: (...args: AnalyticsCalls[Call]) => unknown;
};
