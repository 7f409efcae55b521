import { useState } from 'react';
import { NotificationPanes } from '#/components/shared/NotificationPanes';
import { NOTIFICATION_HISTORY, NOTIFICATION_SETTING_TYPE } from '#/constants/notifications';
import { useParams } from '#/hooks/useParams';
import { SettingsList } from '../settings/SettingsList';
import { AppNotificationsHistory } from './AppNotificationsHistory';

export function AppNotificationsScreen() {
  const params = useParams<'SCREEN_APP_NOTIFICATIONS'>();
  const [isHistory, setIsHistory] = useState(params?.selectedCategory === NOTIFICATION_HISTORY);

  return (
    <NotificationPanes
      isHistory={isHistory}
      onChange={setIsHistory}
      history={<AppNotificationsHistory />}
      settings={<SettingsList id={NOTIFICATION_SETTING_TYPE} source="SETTING_PAGE" />}
    />
  );
}
