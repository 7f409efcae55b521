import { useRef } from 'react';
import { useNotification } from '#/hooks/useNotification';
import { useAppDispatch } from '#/store';
import { requestOK } from '#/store/results';
import type { RecordId } from '#/store/schema';
import type {
  deleteUserActivityLogMisc,
  deleteUserSymptomLogMisc,
} from '#/store/tracking/trackingChanges';
import { formatShortDateTime } from '#/utils/dates';

type DeletedLog = { id: RecordId; label: string; activityAt: string };

/** Deletes a log and confirms it by name. A repeated press on its row is ignored. */
export function useDeleteLog(
  flow: typeof deleteUserActivityLogMisc | typeof deleteUserSymptomLogMisc,
) {
  const dispatch = useAppDispatch();
  const { addMessage } = useNotification();
  const pendingIds = useRef(new Set<RecordId>());

  return async ({ id, label, activityAt }: DeletedLog) => {
    if (pendingIds.current.has(id)) return;
    pendingIds.current.add(id);
    const result = await dispatch(flow({ id }));
    pendingIds.current.delete(id);
    if (!requestOK(result, flow)) return;
    addMessage(`Deleted: ${label}, ${formatShortDateTime(activityAt)}`, { type: 'success' });
  };
}
