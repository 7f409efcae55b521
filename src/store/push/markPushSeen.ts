import { updateDidAwareCommunityNotification } from '#/store/entities/users/authRequests';
import type { AppDispatch } from '#/store/ThunkApi';
import { getNotificationHistoryId, type PushData } from '#/utils/pushData';

/** Tells the community server that the user opened the notification that a push announced. */
export function markPushSeen(dispatch: AppDispatch, data: PushData = {}) {
  const notificationHistoryId = getNotificationHistoryId(data);
  if (!notificationHistoryId) return;
  dispatch(updateDidAwareCommunityNotification({ data: { unread: false, notificationHistoryId } }));
}
