import * as Notifications from 'expo-notifications';
import { isIos } from './device';
import type { Push, PushNotification } from './push.types';

const { HIGH, DEFAULT } = Notifications.AndroidImportance;
const CHANNELS = [
  { id: 'Notifications_channel', name: 'Notifications', importance: HIGH },
  { id: 'moe_default_channel', name: 'general', importance: HIGH },
  { id: 'Default_channel', name: 'Default Notifications', importance: DEFAULT },
];

const SHOWN = {
  shouldShowBanner: true,
  shouldShowList: true,
  shouldPlaySound: true,
  shouldSetBadge: true,
};

function isGranted({ granted, ios }: Notifications.NotificationPermissionsStatus) {
  return granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
}

function read({ request }: Notifications.Notification): PushNotification {
  const { title, body, data } = request.content;
  return { title: title ?? undefined, body: body ?? undefined, data: data ?? {} };
}

export const push: Push = {
  async init() {
    // Foreground notifications are only shown if a handler allows it.
    Notifications.setNotificationHandler({ handleNotification: async () => SHOWN });
    if (!isIos) {
      const made = CHANNELS.map(({ id, ...channel }) =>
        Notifications.setNotificationChannelAsync(id, channel),
      );
      await Promise.all(made);
    }
    await Notifications.requestPermissionsAsync();
  },
  isAllowed: async () => isGranted(await Notifications.getPermissionsAsync()),
  deviceType: isIos ? 1 : 2,
  async getDeviceToken() {
    const { data } = await Notifications.getDevicePushTokenAsync();
    return typeof data === 'string' ? data : undefined;
  },
  async getInitialNotification() {
    const launch = Notifications.getLastNotificationResponse();
    return launch ? read(launch.notification) : undefined;
  },
  listen(onPush) {
    const listener = Notifications.addNotificationReceivedListener((notification) =>
      onPush(read(notification)),
    );
    return () => listener.remove();
  },
  getBadge: () => Notifications.getBadgeCountAsync(),
  async setBadge(count) {
    await Notifications.setBadgeCountAsync(count);
  },
};
