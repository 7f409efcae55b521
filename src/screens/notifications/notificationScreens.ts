export { AppNotificationsScreen } from './centre/AppNotificationsScreen';
export { BirthControlReminderNavigator } from './reminder/BirthControlReminderNavigator';
export { EmailNotificationsScreen } from './settings/EmailNotificationsScreen';
export { NotificationsGeneral } from './settings/NotificationsGeneral';
