/** Over-the-air updates of the JavaScript bundle. */
export type Updates = {
  /** The running update's label ("v" and a number); undefined for the embedded bundle. */
  getRunningLabel(): Promise<string | undefined>;
  /** The label of an available update, if any. */
  check(): Promise<string | undefined>;
  /** Downloads the update and restarts the app; only resolves if there was no update. */
  install(): Promise<void>;
  /** Download progress from 0 to 1. */
  useDownloadProgress(): number;
};
