import type { Api } from '../http/api';
import { minVersions } from './tables';

export function appSettingsRoutes(api: Api) {
  api.open.get('/app-settings', async ({ db }) => {
    const rows = await db.select().from(minVersions);
    return {
      appVersion: Object.fromEntries(
        rows.map(({ platform, minVersion }) => [platform, { minVersion }]),
      ),
    };
  });
}
