import { useEffect } from 'react';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { push } from '#/platform/push';
import { useAppDispatch } from '#/store';
import { readStatus } from '#/store/tracking/refreshTracker';

/** The push's link contains the app link, possibly URL-encoded. */
const RELOAD_STATUS_LINK = /reload(=|%3D)fetchProtectionStatuses/i;

/** Reloads the status when a foreground push says that it changed. */
export function useStatusPush() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    trackCustomAttributesMoE('INACTIVE_USER', false);
    return push.listen(({ data }) => {
      if (RELOAD_STATUS_LINK.test(String(data.deeplink))) dispatch(readStatus);
    });
  }, [dispatch]);
}
