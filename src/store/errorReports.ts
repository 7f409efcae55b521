import { isIos } from '#/platform/device';
import { errorReporting } from '#/platform/errorReporting';
import { installedApp } from '#/platform/installedApp';
import { getFullAppVersion } from './appVersion';
import { appConfig } from './config';

let readStartUpState = (): object => ({});

/** Injects the start-up state for reports; the store imports this module and so can't be imported here. */
export function readStateFrom(reader: () => object) {
  readStartUpState = reader;
}

/** Starts error reporting; called again when an over-the-air update changes the release name. */
export function initSentry(label?: string) {
  if (!appConfig.sentry.isEnable) return;
  errorReporting.init({
    dsn: appConfig.sentry.dsn,
    environment: appConfig.stage,
    release: `nolu-${isIos ? 'ios' : 'android'}@${getFullAppVersion(label)}`,
    dist: installedApp.buildNumber,
    ignoreErrors: ['MISSING_INSTANCEID_SERVICE'],
  });
}

function isReporting() {
  if (appConfig.sentry.isEnable && !errorReporting.isReady()) initSentry();
  return errorReporting.isReady();
}

/** Attaches a value to all later reports. */
export function setExtraSentry(key: string, value: unknown) {
  if (!isReporting()) return;
  errorReporting.setExtra(key, toText(value));
}

function toText(value: unknown) {
  try {
    return JSON.stringify(value, null, 2);
  } catch {
    return 'Can not stringify';
  }
}

/** Identifies the user in reports by id only. */
export function setSentryUser(id: string | number | undefined) {
  if (!isReporting()) return;
  errorReporting.setUser(id === undefined ? null : { id: String(id) });
}

/** Reports only name, message and stack: other properties may hold user input. */
export function reportToSentry({ name, message, stack }: Error, debugMsg = '') {
  if (!isReporting()) return;
  setExtraSentry('debugMsg', debugMsg);
  setExtraSentry('state', readStartUpState());
  // "Error" is no useful title, so use the message.
  const title = name === 'Error' ? message : name;
  errorReporting.capture(Object.assign(new Error(message), { name: title, stack }));
}
