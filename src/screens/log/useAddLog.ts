import { MESSAGES } from '#/constants/messages';
import { useNotification } from '#/hooks/useNotification';
import type { NewActivityLog } from '#/records/activityLogs';
import type { OfView } from '#/records/journeys';
import { useAppDispatch } from '#/store';
import { requestOK } from '#/store/results';
import type { OfDraft } from '#/store/ThunkApi';
import { addUserActivityLogMisc } from '#/store/tracking/trackingChanges';

type Options = OfView & OfDraft & { message?: string };

/** Saves a log and shows a confirmation; resolves to whether it was saved. */
export function useAddLog() {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();

  return async (
    data: NewActivityLog,
    { methodKey, draftId, message = MESSAGES.ActivityTab.logAdded }: Options = {},
  ) => {
    const saved = await dispatch(addUserActivityLogMisc({ data, methodKey, draftId }));
    const isSaved = requestOK(saved, addUserActivityLogMisc);
    if (isSaved) addMessage(message, { type: 'success' });
    return isSaved;
  };
}
