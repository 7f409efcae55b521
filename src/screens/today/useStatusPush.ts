import { useEffect } from 'react';
import { trackCustomAttributesMoE } from '#/platform/marketing';
import { push } from '#/platform/push';
import { useAppDispatch } from '#/store';
import { readStatus } from '#/store/tracking/refreshTracker';

/** The link of a push holds the app's own link, written as a part of it. */
const ASKS_FOR_STATUS = /reload(=|%3D)fetchProtectionStatuses/i;

/** A push that comes while she uses the app can say that her status has changed. */
export function useStatusPush() {
  const dispatch = useAppDispatch();

  useEffect(() => {
    trackCustomAttributesMoE('INACTIVE_USER', false);
    return push.listen(({ data }) => {
      if (ASKS_FOR_STATUS.test(String(data.deeplink))) dispatch(readStatus);
    });
  }, [dispatch]);
}
