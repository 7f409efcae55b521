import { getLocalDeviceToken } from './localDeviceToken';
import { localServer } from './localServer';
import { notificationTray } from './notificationTray';
import type { Push } from './push.types';
import { recordServiceCall } from './serviceCalls';

let badge = 0;

/** A browser has no push service. It gets only the local server's pushes: see `LiveUpdates`. */
export const push: Push = {
  init: async () => undefined,
  isAllowed: async () => localServer !== undefined,
  deviceType: 2,
  getDeviceToken: getLocalDeviceToken,
  getInitialNotification: async () => undefined,
  onMessage: () => undefined,
  onBackgroundMessage: () => undefined,
  onOpen: notificationTray.onOpen,
  show: async (notification) => notificationTray.add(notification),
  dismissTagged: async (tag) => notificationTray.dismissTagged(tag),
  dismissAll: async () => notificationTray.clear(),
  getBadge: async () => badge,
  async setBadge(count) {
    badge = count;
    recordServiceCall('push', 'setBadge', count);
  },
};
