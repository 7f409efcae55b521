import { isIos } from '#/platform/device';
import { installedApp } from '#/platform/installedApp';
import type { AppSettings } from '#/records/app';
import { versionCompare } from '#/utils/versions';

let runningLabel = (): string | undefined => undefined;

/** Injected by the store, which imports this module and so can't be imported here. */
export function readUpdateLabelFrom(reader: () => string | undefined) {
  runningLabel = reader;
}

/** The installed version and, while an over-the-air update runs, "-" and its label. */
export function getFullAppVersion(label = runningLabel()) {
  if (!label) return installedApp.version;
  if (!label.startsWith('cp.')) throw new Error('Codepush label is wrong format');
  return `${installedApp.version}-${label}`;
}

/** Whether the server still supports this version. */
export function isLatestVersion({ appVersion }: AppSettings) {
  const { minVersion } = appVersion?.[isIos ? 'ios' : 'android'] ?? {};
  return versionCompare(getFullAppVersion(), minVersion) !== -1;
}
