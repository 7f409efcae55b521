/** The server's requirements for the app; empty until fetched. */
export type AppSettings = {
  appVersion?: { ios?: { minVersion?: string }; android?: { minVersion?: string } };
};
