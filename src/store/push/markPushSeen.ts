import { inBackground } from '#/store/background';
import { updateDidAwareCommunityNotification } from '#/store/entities/users/authRequests';
import type { AppDispatch } from '#/store/ThunkApi';
import { getNotificationHistoryId, type PushData } from '#/utils/pushData';

/** Tells the community server that the user opened the notification that a push announced. */
export function markPushSeen(dispatch: AppDispatch, push: PushData = {}) {
  const notificationHistoryId = getNotificationHistoryId(push);
  if (!notificationHistoryId) return;
  const data = { unread: false, notificationHistoryId };
  inBackground(() => dispatch(updateDidAwareCommunityNotification({ data })));
}
