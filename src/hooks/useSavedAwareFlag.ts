import { useEffect } from 'react';
import type {
  DID_AWARE_COMMUNITY_NOTIFICATION,
  DID_AWARE_NOTIFICATION,
} from '#/constants/storageKeys';
import { savedValues } from '#/platform/savedValues';
import { useAppDispatch } from '#/store';
import { attempt } from '#/store/attempt';
import type {
  setDidAwareCommunityNotification,
  setDidAwareNotification,
} from '#/store/entities/users/auth';
import { useAppForeground } from './useAppForeground';

/**
 * Keeps whether the user has seen a notification centre's news in storage too, the only place that
 * a push received in the background can write to, and reads it again when the app returns.
 */
export function useSavedAwareFlag(
  key: typeof DID_AWARE_NOTIFICATION | typeof DID_AWARE_COMMUNITY_NOTIFICATION,
  isAware: boolean,
  setIsAware: typeof setDidAwareNotification | typeof setDidAwareCommunityNotification,
) {
  const dispatch = useAppDispatch();

  useEffect(() => {
    attempt('saving the notification flag', () => savedValues.set(key, isAware));
  }, [key, isAware]);
  useAppForeground(() =>
    attempt('reading the notification flag', async () => {
      dispatch(setIsAware((await savedValues.get(key)) ?? false));
    }),
  );
}
