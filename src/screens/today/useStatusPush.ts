import { useEffect } from 'react';
import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { useAppDispatch } from '#/store';
import { PushNotificationManager } from '#/store/push/PushNotificationManager';
import { loadStatus } from '#/store/tracking/trackerRequests';
import { getLinkParam } from '#/utils/links';
import { getDeepLink } from '#/utils/pushData';

/** Reloads the status when a foreground push says that it changed. */
export function useStatusPush() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    trackCustomAttributesMoE('INACTIVE_USER', false);
    return PushNotificationManager.onArrival(({ data }) => {
      const reload = getLinkParam(getDeepLink(data) ?? '', 'reload');
      if (reload === FETCH_PROTECTION_STATUS) dispatch(loadStatus());
    });
  }, [dispatch]);
}
