import type { AnalyticsService } from './analyticsService.types';
import { hasSdk } from './hasSdk';
import { recordedAnalytics } from './recordedAnalytics';

function firebaseAnalytics(): AnalyticsService {
  const sdk: typeof import('@react-native-firebase/analytics') = require('@react-native-firebase/analytics');
  const analytics = sdk.getAnalytics();
  return {
    setCollectionEnabled: (isOn) => sdk.setAnalyticsCollectionEnabled(analytics, isOn),
    logEvent: (name, params) => sdk.logEvent(analytics, name, params),
    logScreenView: (screen) => sdk.logScreenView(analytics, screen),
    logLogin: (login) => sdk.logLogin(analytics, login),
    logSignUp: (signUp) => sdk.logSignUp(analytics, signUp),
    logAddToCart: (cart) => sdk.logAddToCart(analytics, cart),
    logJoinGroup: (group) => sdk.logJoinGroup(analytics, group),
    setUserId: (id) => sdk.setUserId(analytics, id),
    // Inside an object, null doesn't reach the iPhone's SDK, so nothing would be cleared.
    setUserProperties: (properties) =>
      Promise.all(
        Object.entries(properties).map(([name, value]) =>
          sdk.setUserProperty(analytics, name, value),
        ),
      ),
    setDefaultEventParameters: (params) =>
      Promise.all([
        // Values only add to the earlier ones. Null, which the type lacks, clears them all.
        sdk.setDefaultEventParameters(analytics, null as never),
        params && sdk.setDefaultEventParameters(analytics, params),
      ]),
  };
}

export const analyticsService = hasSdk('firebase') ? firebaseAnalytics() : recordedAnalytics;
