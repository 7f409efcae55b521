import type { PushListener, PushNotification } from './push.types';

let shown: readonly PushNotification[] = [];
const subscribers = new Set<() => void>();
const openListeners = new Set<PushListener>();

function setShown(next: readonly PushNotification[]) {
  shown = next;
  for (const subscriber of subscribers) subscriber();
}

/** The browser's stand-in for a phone's notification tray. `NotificationBanners` renders it. */
export const notificationTray = {
  get: () => shown,
  subscribe(subscriber: () => void) {
    subscribers.add(subscriber);
    return () => {
      subscribers.delete(subscriber);
    };
  },
  add: (notification: PushNotification) => setShown([...shown, notification]),
  dismiss: (...notifications: PushNotification[]) =>
    setShown(shown.filter((other) => !notifications.includes(other))),
  clear: () => setShown([]),
  open(notification: PushNotification) {
    notificationTray.dismiss(notification);
    for (const listener of openListeners) listener(notification);
  },
  onOpen(listener: PushListener) {
    openListeners.add(listener);
  },
};
