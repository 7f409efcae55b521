import { eq } from 'drizzle-orm';
import { z } from 'zod';
import { deskControl } from '../dev/controls';
import type { Feature } from '../http/feature';
import { text } from '../http/schemas';
import { appSettingsRoutes } from './routes';
import { minVersions } from './tables';

const PLATFORMS = minVersions.platform.enumValues;

const version = text(20)
  .regex(/^\d+\.\d+\.\d+$/, 'Enter a version like 1.2.3')
  .optional();

const setMinVersion = deskControl({
  path: 'min-version',
  title: 'Lowest app version',
  button: 'Set',
  fields: [
    { name: 'ios', label: 'iOS', placeholder: '1.0.0' },
    { name: 'android', label: 'Android', placeholder: '1.0.0' },
  ],
  body: z.object({ ios: version, android: version }),
  async run({ db, body }) {
    for (const platform of PLATFORMS) {
      const minVersion = body[platform];
      if (!minVersion) continue;
      await db.update(minVersions).set({ minVersion }).where(eq(minVersions.platform, platform));
    }
    return 'Saved';
  },
});

export const appSettingsFeature: Feature = {
  routes: { appSettings: appSettingsRoutes },
  seed: ({ db }) =>
    db.insert(minVersions).values(PLATFORMS.map((platform) => ({ platform, minVersion: '1.0.0' }))),
  deskControls: [setMinVersion],
};
