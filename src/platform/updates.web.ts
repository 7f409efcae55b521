import type { Updates } from './updates.types';

/** A browser loads the newest scripts with every page. */
export const updates: Updates = {
  getRunningLabel: async () => undefined,
  check: async () => undefined,
  install: async () => undefined,
  useDownloadProgress: () => 0,
};
