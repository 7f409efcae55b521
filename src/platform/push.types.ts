/** A notification as it came; what it leads to stands in its data. */
export type PushNotification = {
  title?: string;
  body?: string;
  data: Record<string, unknown>;
};

export type Push = {
  /** Makes the channels, lets pushes show while the app is open, and asks the user once whether notifications may be shown. */
  init(): Promise<void>;
  /** Whether notifications may be shown; asks nobody. */
  isAllowed(): Promise<boolean>;
  /** What the servers call this kind of device: 1 for iOS, 2 for all others. */
  deviceType: 1 | 2;
  /** The address of this device for pushes. */
  getDeviceToken(): Promise<string | undefined>;
  /** The notification that launched the app. */
  getInitialNotification(): Promise<PushNotification | undefined>;
  /** Tells of every push that comes while the app is open, until the returned function is called. */
  listen(onPush: (notification: PushNotification) => void): () => void;
  /** The number on the app's icon. */
  getBadge(): Promise<number>;
  setBadge(count: number): Promise<void>;
};
