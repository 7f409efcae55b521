/** Updates of the app's scripts that come over the air, without the store. */
export type Updates = {
  /** The label of the update that is running, "v" and a number; none while the app runs as it was installed. */
  getRunningLabel(): Promise<string | undefined>;
  /** The label of an update that waits to be installed. */
  check(): Promise<string | undefined>;
  /** Downloads the update and restarts the app with it; ends only when there was nothing new after all. */
  install(): Promise<void>;
  /** How much of the update is downloaded, from 0 to 1. */
  useDownloadProgress(): number;
};
