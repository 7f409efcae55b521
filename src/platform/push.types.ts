/** A received notification; `data` holds its link. */
export type PushNotification = {
  title?: string;
  body?: string;
  data: Record<string, unknown>;
};

export type Push = {
  /** Creates the channels, enables foreground notifications and requests permission. */
  init(): Promise<void>;
  /** Checks the permission without prompting. */
  isAllowed(): Promise<boolean>;
  /** The API's device type: 1 for iOS, 2 for all others. */
  deviceType: 1 | 2;
  getDeviceToken(): Promise<string | undefined>;
  /** The notification that launched the app. */
  getInitialNotification(): Promise<PushNotification | undefined>;
  /** Listens for foreground pushes; returns an unsubscribe function. */
  listen(onPush: (notification: PushNotification) => void): () => void;
  /** The badge count on the app icon. */
  getBadge(): Promise<number>;
  setBadge(count: number): Promise<void>;
};
