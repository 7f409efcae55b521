import * as Sentry from '@sentry/react-native';
import { getHost } from '#/utils/links';
import type { ErrorReporting } from './errorReporting.types';

/** Of a request, breadcrumbs name only the host. */
function withoutPath({ data, ...breadcrumb }: Sentry.Breadcrumb): Sentry.Breadcrumb {
  const url = data?.url;
  return {
    ...breadcrumb,
    data: typeof url === 'string' ? { ...data, url: getHost(url) } : data,
  };
}

/** The native layer on iOS would log request URLs itself, out of reach of `beforeBreadcrumb`. */
const NATIVE_OPTIONS = { enableNetworkBreadcrumbs: false };

export const errorReporting: ErrorReporting = {
  isReady: () => Sentry.getClient() !== undefined,
  // On phones the native layer sends the reports, and this call is all that starts it.
  init: (options) => Sentry.init({ ...options, ...NATIVE_OPTIONS, beforeBreadcrumb: withoutPath }),
  setUser: (user) => Sentry.setUser(user),
  setExtra: (key, value) => Sentry.setExtra(key, value),
  addBreadcrumb: (breadcrumb) => Sentry.addBreadcrumb(breadcrumb),
  capture: (error) => {
    Sentry.captureException(error);
  },
};
