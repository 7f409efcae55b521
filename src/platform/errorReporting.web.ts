import type { ErrorReporting } from './errorReporting.types';
import { recordServiceCall } from './serviceCalls';

const tell = (call: string, ...args: unknown[]) =>
  recordServiceCall('errorReporting', call, ...args);

let ready = false;

export const errorReporting: ErrorReporting = {
  isReady: () => ready,
  init(options) {
    ready = true;
    tell('init', options);
  },
  setUser: (user) => tell('setUser', user),
  setExtra: (key, value) => tell('setExtra', key, value),
  addBreadcrumb: (breadcrumb) => tell('addBreadcrumb', breadcrumb),
  capture(error) {
    const { name, message } = error instanceof Error ? error : new Error(String(error));
    tell('capture', { name, message });
  },
};
