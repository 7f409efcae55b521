import { useEffect } from 'react';
import { AppState } from 'react-native';
import {
  ACCESS_TOKEN_KEY,
  BADGE_NUMBER,
  FORCE_INTERACTION_SCREEN,
  SHOW_PERIOD_KEY,
} from '#/constants/storageKeys';
import { setAnalytics } from '#/platform/analytics';
import { onRemovedInOtherTab } from '#/platform/otherTabs';
import { push } from '#/platform/push';
import { savedValues } from '#/platform/savedValues';
import { updates } from '#/platform/updates';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { isProduction } from '#/store/config';
import { setCodepushLabel } from '#/store/entities/app/apps';
import { setIsShowPeriodJourney } from '#/store/entities/journeys/journeys';
import { logout } from '#/store/entities/users/logout';
import { initSentry } from '#/store/errorReports';
import { setForceShowScreen, setIsInitAppDone } from '#/store/ui';

/** The status for a missing or expired token. */
export const UNAUTHORIZED = 401;

/** Saves the app icon's badge in the background and restores it in the foreground. */
async function handleBadge(state: string) {
  await attempt('saving or restoring the icon badge', async () => {
    if (state === 'active') await push.setBadge(Number(await savedValues.get(BADGE_NUMBER)) || 0);
    else await savedValues.set(BADGE_NUMBER, await push.getBadge());
  });
}

/** App-wide effects that run whichever screen is shown. */
export function useAppLife() {
  const dispatch = useAppDispatch();
  const lastStatusCode = useAppSelector((state) => state.ui.lastRequestStatusCode);

  useEffect(() => {
    setAnalytics(isProduction);
    attempt('restoring the forced screen', async () => {
      const value = await savedValues.get(FORCE_INTERACTION_SCREEN);
      if (value) dispatch(setForceShowScreen({ value }));
    });
    attempt('restoring the period view', async () => {
      const value = await savedValues.get(SHOW_PERIOD_KEY);
      if (value) dispatch(setIsShowPeriodJourney({ value }));
    });
    attempt('reading the update label', async () => {
      const label = await updates.getRunningLabel();
      if (!label) return;
      dispatch(setCodepushLabel({ label }));
      initSentry();
    });
    const subscription = AppState.addEventListener('change', handleBadge);
    return () => subscription.remove();
  }, [dispatch]);

  // A sign-out in one tab must not leave her data on view in another.
  useEffect(() => onRemovedInOtherTab(ACCESS_TOKEN_KEY, () => dispatch(logout())), [dispatch]);

  useEffect(() => {
    if (lastStatusCode !== UNAUTHORIZED) return;
    dispatch(logout()).then(() => dispatch(setIsInitAppDone(true)));
  }, [dispatch, lastStatusCode]);
}
