import type { ErrorReporting } from './errorReporting.types';
import { recordServiceCall } from './serviceCalls';

const record = (call: string, ...args: unknown[]) =>
  recordServiceCall('errorReporting', call, ...args);

let ready = false;

export const errorReporting: ErrorReporting = {
  isReady: () => ready,
  init(options) {
    ready = true;
    record('init', options);
  },
  setUser: (user) => record('setUser', user),
  setExtra: (key, value) => record('setExtra', key, value),
  addBreadcrumb: (breadcrumb) => record('addBreadcrumb', breadcrumb),
  capture(error) {
    const { name, message } = error instanceof Error ? error : new Error(String(error));
    record('capture', { name, message });
  },
};
