import { createObservable } from '#/utils/observable';
import type { PushListener, PushNotification } from './push.types';

const shown = createObservable<readonly PushNotification[]>([]);
const openListeners = new Set<PushListener>();

/** The browser's stand-in for a phone's notification tray. `NotificationBanners` renders it. */
export const notificationTray = {
  get: shown.get,
  subscribe: shown.subscribe,
  add: (notification: PushNotification) => shown.set([...shown.get(), notification]),
  dismiss: (...notifications: PushNotification[]) =>
    shown.set(shown.get().filter((other) => !notifications.includes(other))),
  dismissTagged: (tag: string) => shown.set(shown.get().filter(({ data }) => data.tag !== tag)),
  clear: () => shown.set([]),
  open(notification: PushNotification) {
    for (const listener of openListeners) listener(notification);
  },
  onOpen(listener: PushListener) {
    openListeners.add(listener);
  },
};
