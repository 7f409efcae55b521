import { MESSAGES } from '#/constants/messages';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch } from '#/store';
import type { NewActivityLog } from '#/store/entities/activityLogs/types';
import type { OfView } from '#/store/entities/journeys/types';
import { requestOK } from '#/store/results';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';

/** Stores a log and says so. A failure says itself what went wrong: what she entered stays. */
export function useAddLog() {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();

  return async (
    data: NewActivityLog,
    { methodKey, message = MESSAGES.ActivityTab.logAdded }: OfView & { message?: string } = {},
  ) => {
    const saved = await dispatch(addUserActivityLogMisc({ data, methodKey }));
    const isSaved = requestOK(saved, addUserActivityLogMisc);
    if (isSaved) addMessage(message, { type: 'success' });
    return isSaved;
  };
}
