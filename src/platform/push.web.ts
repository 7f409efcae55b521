import { localServer } from './localServer';
import type { Push } from './push.types';
import { recordServiceCall } from './serviceCalls';
import { storage } from './storage';

const TOKEN_KEY = 'nolu-device-token';

let badge = 0;

/** Browsers receive no pushes, but register with the local server as a device that allows them. */
export const push: Push = {
  init: async () => undefined,
  isAllowed: async () => localServer !== undefined,
  deviceType: 2,
  async getDeviceToken() {
    if (!localServer) return undefined;
    const saved = await storage.get(TOKEN_KEY);
    if (saved) return saved;
    const token = `browser-${crypto.getRandomValues(new Uint32Array(2)).join('-')}`;
    await storage.set(TOKEN_KEY, token);
    return token;
  },
  getInitialNotification: async () => undefined,
  listen: () => () => undefined,
  getBadge: async () => badge,
  async setBadge(count) {
    badge = count;
    recordServiceCall('push', 'setBadge', count);
  },
};
