import { isIos } from '#/platform/device';
import { errorReporting } from '#/platform/errorReporting';
import { installedApp } from '#/platform/installedApp';
import { getFullAppVersion } from './appVersion';
import { appConfig } from './config';

let howFar = (): object => ({});

/** With each report the store tells how far the app had come; it is read through here, since the store needs the reports. */
export function readStateFrom(reader: () => object) {
  howFar = reader;
}

/** Starts error reporting, and again when an over-the-air update gives the release another name. */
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

/** Notes something that goes with every later report. */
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

/** Whose reports these are from now on: an id, never a name or an address. */
export function setSentryUser(id: string | number | undefined) {
  if (!isReporting()) return;
  errorReporting.setUser(id === undefined ? null : { id: String(id) });
}

/** Reports an error by its words and its place: what else it carries may hold what she typed. */
export function reportToSentry({ name, message, stack }: Error, debugMsg = '') {
  if (!isReporting()) return;
  setExtraSentry('debugMsg', debugMsg);
  setExtraSentry('state', howFar());
  // A plain error says nothing by its name, so the report is titled by its message.
  const title = name === 'Error' ? message : name;
  errorReporting.capture(Object.assign(new Error(message), { name: title, stack }));
}
