import type { CommunityNotification, CommunityNotificationSetting } from '#/records/community';
import { createFamily } from '#/store/createFamily';
import { COMMUNITY_ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';

const HISTORIES = `${COMMUNITY_ENDPOINTS.COMMUNITY_USERS}/notification-histories`;
const SETTINGS = `${COMMUNITY_ENDPOINTS.COMMUNITY_USERS}/notification-settings`;

const historySchema = createSchema<CommunityNotification>('communityNotifsHistories', {
  getAccessors: ({ content, topic, notification }) => ({
    content: content ?? [],
    topic: { ...topic },
    notification: { ...notification },
  }),
});
const historyApi = new ThunkApi('communityNotifsHistory', historySchema);

export const fetchCommunityNotifsHistories = historyApi.fetch<PageArgs>(
  HISTORIES,
  'fetchCommunityNotifsHistories',
  { fixedParams: { source: 'HISTORY_PAGE' } },
);
export const updateCommunityNotifsHistory = historyApi.post<{ id: number }>(
  `${HISTORIES}/:id/read`,
  'updateCommunityNotifsHistory',
);
export const deleteCommunityNotifsHistory = historyApi.delete<{ id: number }>(
  `${HISTORIES}/:id`,
  'deleteCommunityNotifsHistory',
);

const histories = createFamily({
  key: 'communityNotifsHistories',
  schema: historySchema,
  sources: ['HISTORY_PAGE'],
  storedFrom: [fetchCommunityNotifsHistories],
  removedBy: [deleteCommunityNotifsHistory],
  extraReducers(builder) {
    builder.addCase(updateCommunityNotifsHistory.fulfilled, (state, { meta }) => {
      const notification = state.entities[meta.arg.id];
      if (notification) notification.readAt = new Date().toISOString();
    });
  },
});

export const { HISTORY_PAGE: getCommunityNotifsHistories } = histories.lists;

const settingSchema = createSchema<CommunityNotificationSetting>('communityNotifsSettings');
const settingApi = new ThunkApi('communityNotifsSetting', settingSchema);

export const fetchCommunityNotifsSettings = settingApi.fetch<PageArgs>(
  SETTINGS,
  'fetchCommunityNotifsSettings',
  { fixedParams: { source: 'SETTING_PAGE' } },
);
export const updateCommunityNotifsSetting = settingApi.put<{
  id: number;
  data: { isActivated: boolean };
}>(`${SETTINGS}/:id`, 'updateCommunityNotifsSetting');

const settings = createFamily({
  key: 'communityNotifsSettings',
  schema: settingSchema,
  sources: ['SETTING_PAGE'],
  storedFrom: [fetchCommunityNotifsSettings],
  extraReducers(builder) {
    builder.addCase(updateCommunityNotifsSetting.fulfilled, (state, { meta }) => {
      const setting = state.entities[meta.arg.id];
      if (setting) setting.isActivated = meta.arg.data.isActivated;
    });
  },
});

export const selectCommunityNotifsSettingById = settings.selectById;
export const { SETTING_PAGE: getCommunityNotifsSettings } = settings.lists;
