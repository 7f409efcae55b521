import * as Notifications from 'expo-notifications';
import { isIos } from '#/constants/general';
import type { Push } from './push.types';

const { HIGH, DEFAULT } = Notifications.AndroidImportance;
const CHANNELS = [
  { id: 'Notifications_channel', name: 'Notifications', importance: HIGH },
  { id: 'moe_default_channel', name: 'general', importance: HIGH },
  { id: 'Default_channel', name: 'Default Notifications', importance: DEFAULT },
];

function isGranted({ granted, ios }: Notifications.NotificationPermissionsStatus) {
  return granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
}

export const push: Push = {
  async init() {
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
    const content = Notifications.getLastNotificationResponse()?.notification.request.content;
    if (!content) return undefined;
    const { title, body, data } = content;
    return { title: title ?? undefined, body: body ?? undefined, data: data ?? {} };
  },
  getBadge: () => Notifications.getBadgeCountAsync(),
  async setBadge(count) {
    await Notifications.setBadgeCountAsync(count);
  },
};
