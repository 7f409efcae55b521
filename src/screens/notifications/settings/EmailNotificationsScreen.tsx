import { Page } from '#/components/elements/layout/Page';
import { NOTIFICATION_EMAIL_SETTING_TYPE } from '#/constants/notifications';
import { SettingsList } from './SettingsList';

export const EmailNotificationsScreen = () => (
  <Page px={0} pt={2}>
    <SettingsList id={NOTIFICATION_EMAIL_SETTING_TYPE} source="EMAIL_NOTIFICATION" />
  </Page>
);
