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
    setUserProperties: (properties) => sdk.setUserProperties(analytics, properties),
    setDefaultEventParameters: (params) =>
      sdk.setDefaultEventParameters(analytics, params ?? undefined),
  };
}

export const analyticsService = hasSdk('firebase') ? firebaseAnalytics() : recordedAnalytics;
