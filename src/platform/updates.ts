import * as ExpoUpdates from 'expo-updates';
import { sleep } from '#/utils/sleep';
import type { Updates } from './updates.types';

const RESTART_MS = 5_000;

/** Updates have no version number, so the creation time in seconds is used. */
const labelOf = (createdAt: Date | string) =>
  `v${Math.floor(new Date(createdAt).getTime() / 1000)}`;

export const updates: Updates = {
  async getRunningLabel() {
    const { isEmbeddedLaunch, createdAt } = ExpoUpdates;
    return createdAt && !isEmbeddedLaunch ? labelOf(createdAt) : undefined;
  },
  async check() {
    if (!ExpoUpdates.isEnabled) return undefined;
    const { manifest } = await ExpoUpdates.checkForUpdateAsync();
    return manifest && 'createdAt' in manifest ? labelOf(manifest.createdAt) : undefined;
  },
  async install() {
    const { isNew } = await ExpoUpdates.fetchUpdateAsync();
    if (!isNew) return;
    await ExpoUpdates.reloadAsync();
    // Android restarts the app a moment later. A page that opened before would read the push that
    // launched the app, which can be read only once.
    await sleep(RESTART_MS);
  },
  useDownloadProgress: () => ExpoUpdates.useUpdates().downloadProgress ?? 0,
};
