import * as Sentry from '@sentry/react-native';
import type { ErrorReporting } from './errorReporting.types';

/** Strips query strings from breadcrumbs: they may contain search terms. */
function withoutQuery({ data, ...breadcrumb }: Sentry.Breadcrumb): Sentry.Breadcrumb {
  const url = data?.url;
  return {
    ...breadcrumb,
    data: typeof url === 'string' ? { ...data, url: url.split('?')[0] } : data,
  };
}

/** The native layer on iOS would log request URLs itself, out of reach of `beforeBreadcrumb`. */
const NATIVE_OPTIONS = { enableNetworkBreadcrumbs: false };

export const errorReporting: ErrorReporting = {
  isReady: () => Sentry.getClient() !== undefined,
  // On phones the native layer sends the reports, and this call is all that starts it.
  init: (options) => Sentry.init({ ...options, ...NATIVE_OPTIONS, beforeBreadcrumb: withoutQuery }),
  setUser: (user) => Sentry.setUser(user),
  setExtra: (key, value) => Sentry.setExtra(key, value),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  capture: (error) => {
    Sentry.captureException(error);
  },
};
