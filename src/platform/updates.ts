import * as ExpoUpdates from 'expo-updates';
import type { Updates } from './updates.types';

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
    if (isNew) await ExpoUpdates.reloadAsync();
  },
  useDownloadProgress: () => ExpoUpdates.useUpdates().downloadProgress ?? 0,
};
