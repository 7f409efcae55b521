/** The server's requirements for the app. */
export type AppSettings = {
  appVersion?: { ios?: { minVersion?: string }; android?: { minVersion?: string } };
};
