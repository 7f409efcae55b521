import type { AppNotificationSetting } from '#/records/appNotifications';
import { createFamily } from '#/store/createFamily';
import { ENDPOINTS } from '#/store/endpoints';
import { createSchema } from '#/store/schema';
import { ThunkApi } from '#/store/ThunkApi';

const schema = createSchema<AppNotificationSetting>('appNotificationSettings');
const api = new ThunkApi('appNotificationSetting', schema);

/** `id` is the type of setting: app or e-mail. */
export type SettingsQuery = { id: number; source: 'SETTING_PAGE' | 'EMAIL_NOTIFICATION' };

export const fetchAppNotificationSettings = api.fetch<SettingsQuery>(
  `${ENDPOINTS.APP_NOTIFICATION_SETTINGS}/types/:id`,
  'fetchNotifSetting',
);
export const updateAppNotificationSetting = api.put<{ id: number; data: { isActivated: boolean } }>(
  `${ENDPOINTS.APP_NOTIFICATION_SETTINGS}/:id`,
  'updateNotifSetting',
);

const settings = createFamily({
  key: 'appNotificationSettings',
  schema,
  sources: ['SETTING_PAGE', 'EMAIL_NOTIFICATION'],
  storedFrom: [fetchAppNotificationSettings],
  extraReducers(builder) {
    builder.addCase(updateAppNotificationSetting.fulfilled, (state, { meta }) => {
      const setting = state.entities[meta.arg.id];
      if (setting) setting.isActivated = meta.arg.data.isActivated;
    });
  },
});

export const notificationSettingLists = settings.lists;
