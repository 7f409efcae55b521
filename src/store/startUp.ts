import { FINISH_TUTORIAL, LATEST_INSTALLED_VERSION } from '#/constants/storageKeys';
import { trackAppStatus } from '#/platform/marketing';
import { network } from '#/platform/network';
import { savedValues } from '#/platform/savedValues';
import { updates } from '#/platform/updates';
import { getFullAppVersion, isLatestVersion } from './appVersion';
import { fetchAppSettings } from './entities/app/appSettings';
import { formatCodepushLabel } from './entities/app/apps';
import { setIsShowTutorial } from './entities/app/tutorials';
import { lookupSavedCredential } from './entities/users/savedSignIn';
import { onLoginSuccessMisc } from './entities/users/signIn';
import { initSentry } from './errorReports';
import { report } from './report';
import { requestOK } from './results';
import type { AppDispatch } from './ThunkApi';
import { setIsInitAppDone, setIsInitCodePushDone, setIsOutDated } from './ui';

/** Reports an install or update to the marketing service. */
export async function noteInstalledVersion() {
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

let prefetchedSettings: ReturnType<ReturnType<typeof fetchAppSettings>> | undefined;

/** Requests the app settings before the first render. */
export async function prefetchSettings(dispatch: AppDispatch) {
  const { isInternetReachable } = await network.fetchState();
  if (isInternetReachable) prefetchedSettings = dispatch(fetchAppSettings());
}

/** Checks the app version, then restores the stored sign-in. Stays signed out if the check fails. */
export async function restoreSignIn(dispatch: AppDispatch, signal: AbortSignal) {
  dispatch(setIsInitAppDone(false));
  try {
    const request = prefetchedSettings ?? dispatch(fetchAppSettings());
    prefetchedSettings = undefined;
    signal.addEventListener('abort', () => request.abort());
    const result = await request;
    if (!requestOK(result, fetchAppSettings)) return;
    if (!isLatestVersion(result.payload)) {
      dispatch(setIsOutDated(true));
      return;
    }
    const saved = await lookupSavedCredential();
    if (!saved.token) return;
    await dispatch(onLoginSuccessMisc(saved));
    dispatch(setIsShowTutorial(!(await savedValues.get(FINISH_TUTORIAL))));
  } catch (error) {
    report(error);
  } finally {
    dispatch(setIsInitAppDone(true));
  }
}
