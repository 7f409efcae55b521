import type { Updates } from './updates.types';

/** Browsers get the latest bundle on every page load. */
export const updates: Updates = {
  getRunningLabel: async () => undefined,
  check: async () => undefined,
  install: async () => undefined,
  useDownloadProgress: () => 0,
};
