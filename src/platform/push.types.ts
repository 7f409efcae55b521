import type { PushData } from '#/utils/pushData';

export type PushNotification = {
  title?: string;
  body?: string;
  data: PushData;
  /** The Android notification channel. */
  channelId?: string;
  sound?: string;
};

export type PushListener = (notification: PushNotification) => void;

export type Push = {
  /** Creates the Android channels and asks once for permission to show notifications. */
  init(): Promise<void>;
  /** Whether notifications may be shown. Never prompts. */
  isAllowed(): Promise<boolean>;
  /** The servers' code for this platform: 1 for iOS, 2 for all others. */
  deviceType: 1 | 2;
  /** Undefined in a build that has no push service. */
  getDeviceToken(): Promise<string | undefined>;
  /** The notification that launched the app. `onOpen` is not called for it. */
  getInitialNotification(): Promise<PushNotification | undefined>;
  /** A push arrived while the app is in the foreground. The system does not show it. */
  onMessage(listener: PushListener): void;
  /** A push arrived while the app is in the background or closed. The system shows it. */
  onBackgroundMessage(handler: (notification: PushNotification) => Promise<void>): void;
  /** The user tapped a notification. */
  onOpen(listener: PushListener): void;
  /** Shows a local notification. */
  show(notification: PushNotification): Promise<void>;
  /** Removes the notifications whose data has this tag from the tray. */
  dismissTagged(tag: string): Promise<void>;
  /** Removes the app's notifications from the tray. */
  dismissAll(): Promise<void>;
  /** The number on the app's icon. */
  getBadge(): Promise<number>;
  setBadge(count: number): Promise<void>;
};
