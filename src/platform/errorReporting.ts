import * as Sentry from '@sentry/react-native';
import type { ErrorReporting } from './errorReporting.types';

export const errorReporting: ErrorReporting = {
  isReady: () => Sentry.getClient() !== undefined,
  init: (options) => Sentry.init({ ...options, autoInitializeNativeSdk: false }),
  setUser: (user) => Sentry.setUser(user),
  setExtra: (key, value) => Sentry.setExtra(key, value),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  capture: (error) => {
    Sentry.captureException(error);
  },
};
