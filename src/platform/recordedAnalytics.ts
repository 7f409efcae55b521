import type { AnalyticsService } from './analyticsService.types';
import { recordServiceCall } from './serviceCalls';

const record =
  (call: string) =>
  (...args: unknown[]) =>
    recordServiceCall('analytics', call, ...args);

/** Analytics without its SDK: the calls are listed at the dev desk. */
export const recordedAnalytics: AnalyticsService = {
  setCollectionEnabled: () => undefined,
  logEvent: record('logEvent'),
  logScreenView: record('logScreenView'),
  logLogin: record('logLogin'),
  logSignUp: record('logSignUp'),
  logAddToCart: record('logAddToCart'),
  logJoinGroup: record('logJoinGroup'),
  setUserId: record('setUserId'),
  setUserProperties: record('setUserProperties'),
  setDefaultEventParameters: record('setDefaultEventParameters'),
};
