import { useNotification } from '#/hooks/useNotification';
import type { RecordId } from '#/records/RecordId';
import { useAppDispatch } from '#/store';
import { requestOK } from '#/store/results';
import type {
  deleteUserActivityLogMisc,
  deleteUserSymptomLogMisc,
} from '#/store/tracking/trackingChanges';
import { formatShortDateTime } from '#/utils/dates';

type DeletedLog = { id: RecordId; label: string; activityAt: string };

/** Deletes a log and confirms it by name. */
export function useDeleteLog(
  flow: typeof deleteUserActivityLogMisc | typeof deleteUserSymptomLogMisc,
) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();

  return async ({ id, label, activityAt }: DeletedLog) => {
    const result = await dispatch(flow({ id }));
    if (!requestOK(result, flow)) return;
    addMessage(`Deleted: ${label}, ${formatShortDateTime(activityAt)}`, { type: 'success' });
  };
}
