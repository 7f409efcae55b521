import type { RemoteMessage } from '@react-native-firebase/messaging';
import * as Notifications from 'expo-notifications';
import { isIos } from './device';
import { errorReporting } from './errorReporting';
import { hasSdk } from './hasSdk';
import { getLocalDeviceToken } from './localDeviceToken';
import { logNetInfo } from './logNetInfo';
import type { Push, PushNotification } from './push.types';

// Firebase receives pushes; expo-notifications shows local notifications and keeps the badge.
const firebase: typeof import('@react-native-firebase/messaging') | undefined = hasSdk('firebase')
  ? require('@react-native-firebase/messaging')
  : undefined;

/** Traces the steps towards a device token, which can hang on a poor connection. */
function log(step: string) {
  if (firebase) console.log(`Firebase: ${step}`);
}

const DEFAULT_CHANNEL = 'Notifications_channel';
const { HIGH, DEFAULT } = Notifications.AndroidImportance;
const CHANNELS = [
  { id: DEFAULT_CHANNEL, name: 'Notifications', importance: HIGH },
  { id: 'moe_default_channel', name: 'general', importance: HIGH },
  { id: 'Default_channel', name: 'Default Notifications', importance: DEFAULT },
];

/** Both libraries can see the same push, so expo-notifications handles only what `show` made. */
const LOCAL_PREFIX = 'local-';
const isLocal = ({ request }: Notifications.Notification) =>
  request.identifier.startsWith(LOCAL_PREFIX);

/** iPhones keep the data of a push that the system has shown in its trigger. */
const dataOf = ({ content, trigger }: Notifications.NotificationRequest) =>
  (trigger && 'payload' in trigger && trigger.payload) || content.data;

function isGranted({ granted, ios }: Notifications.NotificationPermissionsStatus) {
  return granted || ios?.status === Notifications.IosAuthorizationStatus.PROVISIONAL;
}

function fromLocal({ request }: Notifications.Notification): PushNotification {
  const { title, body, data } = request.content;
  return { title: title ?? undefined, body: body ?? undefined, data: data ?? {} };
}

const fromRemote = ({ notification, data = {} }: RemoteMessage): PushNotification => ({
  title: notification?.title,
  body: notification?.body,
  channelId: notification?.android?.channelId,
  sound: notification?.android?.sound,
  data,
});

// Read once, at start-up: later taps replace it.
const launchedBy = Notifications.getLastNotificationResponse()?.notification;
/** Firebase answers only the first time that it is asked. */
let launchMessage: Promise<RemoteMessage | null> | undefined;

export const push: Push = {
  async init() {
    Notifications.setNotificationHandler({
      async handleNotification(notification) {
        const isShown = isLocal(notification);
        return {
          shouldShowBanner: isShown,
          shouldShowList: isShown,
          shouldPlaySound: isShown,
          shouldSetBadge: true,
        };
      },
    });
    if (!isIos) {
      await Promise.all(
        CHANNELS.map(({ id, ...channel }) =>
          Notifications.setNotificationChannelAsync(id, channel),
        ),
      );
    }
    await Notifications.requestPermissionsAsync();
  },
  async isAllowed() {
    log('Start checking device token');
    const permission = await Notifications.getPermissionsAsync();
    log(`Auth Status -> ${permission.status}`);
    return isGranted(permission);
  },
  deviceType: isIos ? 1 : 2,
  async getDeviceToken() {
    if (!firebase) return getLocalDeviceToken();
    const messaging = firebase.getMessaging();
    if (!firebase.isDeviceRegisteredForRemoteMessages(messaging)) {
      log('Not registered');
      const step = 'Trying to register device for remote message';
      errorReporting.setExtra('Firebase', JSON.stringify({ step }));
      await firebase.registerDeviceForRemoteMessages(messaging);
      log('Registered OK');
    }
    log('Start getting token');
    await logNetInfo();
    const token = await firebase.getToken(messaging);
    log('Get token OK');
    return token;
  },
  async getInitialNotification() {
    launchMessage ??= firebase?.getInitialNotification(firebase.getMessaging());
    const message = await launchMessage;
    if (message) return fromRemote(message);
    return launchedBy && isLocal(launchedBy) ? fromLocal(launchedBy) : undefined;
  },
  onMessage(listener) {
    firebase?.onMessage(firebase.getMessaging(), (message) => listener(fromRemote(message)));
  },
  onBackgroundMessage(handler) {
    firebase?.setBackgroundMessageHandler(firebase.getMessaging(), (message) =>
      handler(fromRemote(message)),
    );
  },
  onOpen(listener) {
    firebase?.onNotificationOpenedApp(firebase.getMessaging(), async (message) => {
      // The push that launched the app can come here, too, mostly before the first page has opened.
      const isLaunch = !launchMessage || message.messageId === (await launchMessage)?.messageId;
      if (!isLaunch) listener(fromRemote(message));
    });
    Notifications.addNotificationResponseReceivedListener(({ notification }) => {
      const isLaunch = notification.request.identifier === launchedBy?.request.identifier;
      if (isLocal(notification) && !isLaunch) listener(fromLocal(notification));
    });
  },
  async show({ title, body, data, sound = 'default', channelId = DEFAULT_CHANNEL }) {
    await Notifications.scheduleNotificationAsync({
      identifier: `${LOCAL_PREFIX}${Date.now()}-${Math.random()}`,
      content: { title, body, data, sound },
      trigger: isIos ? null : { channelId },
    });
  },
  async dismissTagged(tag) {
    for (const { request } of await Notifications.getPresentedNotificationsAsync()) {
      if (dataOf(request)?.tag === tag) {
        await Notifications.dismissNotificationAsync(request.identifier);
      }
    }
  },
  dismissAll: () => Notifications.dismissAllNotificationsAsync(),
  getBadge: () => Notifications.getBadgeCountAsync(),
  async setBadge(count) {
    // Android shows by itself what is in the tray. A 0 would empty the tray, reminders included.
    if (isIos) await Notifications.setBadgeCountAsync(count);
  },
};
