/*
 * Tells the app the minimum version for each platform, without needing an account.
 */
import type { Api } from '../api';

export function appSettings(api: Api) {
  api.open.get('/app-settings', ({ data: { minVersion } }) => ({
    appVersion: {
      ios: { minVersion: minVersion.ios },
      android: { minVersion: minVersion.android },
    },
  }));
}
