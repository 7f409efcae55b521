import type { Feature } from '../http/feature';
import { readBell } from './notify';
import { historyRoutes, reminderRoutes, settingRoutes } from './routes';
import { seedNotifications } from './seeds';
import { postponeReminders, scheduleReminders, sendReminders } from './sendReminders';

export const notificationsFeature: Feature = {
  routes: {
    main(api) {
      historyRoutes(api);
      settingRoutes(api);
      reminderRoutes(api);
    },
  },
  seed: seedNotifications,
  plugin: scheduleReminders,
  onClockChange: sendReminders,
  onReset: postponeReminders,
  async userFields(context, account) {
    const { unread, didAwareNotification } = await readBell(context, account.id);
    return { notifications: { unread }, didAwareNotification };
  },
};
