import type { AppNotificationHistory } from '#/records/appNotifications';
import type { RecordId } from '#/records/RecordId';
import { inBackground } from '#/store/background';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { setUnread } from '#/store/entities/users/auth';
import { requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import { type AppThunk, type PageArgs, ThunkApi } from '#/store/ThunkApi';

const schema = createSchema<AppNotificationHistory>('appNotificationsHistories');
const api = new ThunkApi('appNotificationsHistory', schema);

export const fetchAppNotificationsHistories = api.fetch<PageArgs>(
  ENDPOINTS.APP_NOTIFICATIONS_HISTORY,
  '',
  { fixedParams: { source: 'HISTORY_PAGE' } },
);
const updateAppNotificationsHistory = api.post<{ id: RecordId }, { unread?: number }>(
  ENDPOINTS.APP_NOTIFICATIONS_HISTORY_READ,
  'updateAppNotiHistory',
  { withoutNormalize: true },
);

/** Marks an entry as read and updates the app icon's badge. */
export const markNotificationRead =
  (id: RecordId): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const result = await inBackground(() => dispatch(updateAppNotificationsHistory({ id })));
    if (!requestOK(result, updateAppNotificationsHistory)) return;
    if (result.payload.unread !== undefined) dispatch(setUnread(result.payload.unread));
  };

const histories = createFamily({
  key: 'appNotificationsHistories',
  schema,
  sources: ['HISTORY_PAGE'],
  storedFrom: [fetchAppNotificationsHistories],
  extraReducers(builder) {
    builder.addCase(updateAppNotificationsHistory.fulfilled, (state, { meta }) => {
      const entry = state.entities[meta.arg.id];
      if (entry) entry.readAt = new Date().toISOString();
    });
  },
});

export const { HISTORY_PAGE: getAppNotificationsHistory } = histories.lists;
