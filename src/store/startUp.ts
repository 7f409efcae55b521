import { Roles } from '#/constants/accounts';
import {
  FINISH_TUTORIAL,
  LATEST_INSTALLED_VERSION,
  SHOW_PERIOD_KEY,
} from '#/constants/storageKeys';
import { TRACK_VALUES } from '#/constants/trackers';
import { logNetInfo } from '#/platform/logNetInfo';
import { trackAppStatus } from '#/platform/marketing';
import { network } from '#/platform/network';
import { savedValues } from '#/platform/savedValues';
import { updates } from '#/platform/updates';
import type { OfView } from '#/records/journeys';
import type { User } from '#/records/users';
import { getTodayWindow } from '#/utils/dates';
import { sleep } from '#/utils/sleep';
import { store } from '.';
import { getFullAppVersion, isLatestVersion } from './appVersion';
import { attempt } from './attempt';
import { inBackground } from './background';
import { fetchAppSettings } from './entities/app/appSettings';
import { formatCodepushLabel } from './entities/app/apps';
import { setIsShowTutorial } from './entities/app/tutorials';
import { fetchJourneyByWeek } from './entities/journeys/journeys';
import { fetchProtectionStatuses } from './entities/protectionStatuses/protectionStatuses';
import { lookupSavedCredential } from './entities/users/savedSignIn';
import { onLoginSuccessMisc } from './entities/users/signIn';
import { fetchCurrentUserInfo } from './entities/users/users';
import { initSentry } from './errorReports';
import { report } from './report';
import { requestOK } from './results';
import type { AppDispatch } from './ThunkApi';
import { setIsInitAppDone, setIsInitCodePushDone, setIsOutDated } from './ui';

const MOMENT_MS = 10;

/** Reports an install or update to the marketing service. */
async function noteInstalledVersion() {
  try {
    const version = getFullAppVersion();
    const latest = await savedValues.get(LATEST_INSTALLED_VERSION);
    if (latest === version) return;
    trackAppStatus(latest ? 'Update' : 'Install');
    await savedValues.set(LATEST_INSTALLED_VERSION, version);
  } catch (error) {
    report(error);
  }
}

/** Checks for an over-the-air update; if there is one, installs it and restarts. */
export async function updateScripts(dispatch: AppDispatch, onDownload: () => void) {
  dispatch(setIsInitCodePushDone(false));
  try {
    const label = await updates.check();
    if (!label) return;
    initSentry(formatCodepushLabel(label));
    onDownload();
    await updates.install();
  } catch (error) {
    report(error, 'CodePush Error');
  } finally {
    dispatch(setIsInitCodePushDone(true));
  }
}

/** The view in which Today will open. */
let firstView: OfView | undefined;
/** The response that the first page waits for. */
let settings: Promise<{ data?: unknown }> | undefined;

/**
 * Sends what start-up and Today will request, all at once and before the first render. The flows
 * take the responses in their own order, so that none counts before the version has been checked.
 */
export async function sendFirstRequests() {
  settings = fetchAppSettings.sendAhead({});
  const [{ user, token }, isPeriodView] = await Promise.all([
    lookupSavedCredential(),
    savedValues.get(SHOW_PERIOD_KEY),
  ]);
  if (!token) return;
  fetchCurrentUserInfo.sendAhead({ data: {} }, token);
  // An earlier version may have stored less.
  const { roles, userAnswer }: Partial<User> = user ?? {};
  // Employees start on a home without a status.
  if (roles?.includes(Roles.EMPLOYEE)) return;
  const isAboutPeriods = isPeriodView && userAnswer?.data?.hasPeriodTracker;
  firstView = { methodKey: isAboutPeriods ? TRACK_VALUES.PERIOD : undefined };
  // For `restoreSignIn` and for Today.
  fetchProtectionStatuses.sendAhead(firstView, token, 2);
  fetchJourneyByWeek.sendAhead({ ...getTodayWindow(), ...firstView }, token);
}

/** Checks the app version, then restores the stored sign-in. Stays signed out if the check fails. */
export async function restoreSignIn(dispatch: AppDispatch, signal: AbortSignal) {
  dispatch(setIsInitAppDone(false));
  try {
    const request = dispatch(fetchAppSettings());
    signal.addEventListener('abort', () => request.abort());
    const result = await request;
    if (!requestOK(result, fetchAppSettings)) return;
    if (!isLatestVersion(result.payload)) {
      dispatch(setIsOutDated(true));
      return;
    }
    const saved = await lookupSavedCredential();
    if (!saved.token) return;
    const signedIn = await dispatch(onLoginSuccessMisc(saved));
    // Today then opens with its status, if that has arrived, and need not render twice.
    const view = requestOK(signedIn, onLoginSuccessMisc) && firstView;
    if (view) inBackground(() => dispatch(fetchProtectionStatuses(view)));
    dispatch(setIsShowTutorial(!(await savedValues.get(FINISH_TUTORIAL))));
  } catch (error) {
    report(error);
  } finally {
    // If the connection was lost, the next run restores it.
    if (!signal.aborted) dispatch(setIsInitAppDone(true));
  }
}

/** Runs all start-up tasks. */
export async function startUp(dispatch: AppDispatch, signal: AbortSignal, onDownload: () => void) {
  attempt('logging the network state', logNetInfo);
  noteInstalledVersion();
  await Promise.all([updateScripts(dispatch, onDownload), restoreSignIn(dispatch, signal)]);
  // A sign-out in another tab has reset it.
  if (!signal.aborted) dispatch(setIsInitCodePushDone(true));
}

/** Whether the first page can be shown: nobody is signed in, and the server has answered. */
async function isFirstPageReady() {
  const { token } = await lookupSavedCredential();
  const { isInternetReachable } = await network.fetchState();
  return !token && isInternetReachable && (await settings)?.data !== undefined;
}

/** Runs them before the first render if the first page is ready in a moment, which then needs no spinner. */
export async function startAtOnce() {
  if (!(await Promise.race([isFirstPageReady(), sleep(MOMENT_MS)]))) return;
  await startUp(store.dispatch, new AbortController().signal, () => undefined);
}
