import { useEffect } from 'react';
import { FETCH_PROTECTION_STATUS } from '#/constants/notifications';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { useAppDispatch } from '#/store';
import { PushNotificationManager } from '#/store/push/PushNotificationManager';
import { refreshAfterPush } from '#/store/tracking/refreshTracker';
import { getLinkParam } from '#/utils/links';
import { getDeepLink } from '#/utils/pushData';

/** Reloads the tracker when a foreground push says that the status changed. */
export function useStatusPush() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    trackCustomAttributesMoE('INACTIVE_USER', false);
    return PushNotificationManager.onArrival(({ data }) => {
      const reload = getLinkParam(getDeepLink(data) ?? '', 'reload');
      if (reload === FETCH_PROTECTION_STATUS) dispatch(refreshAfterPush());
    });
  }, [dispatch]);
}
