import { useState } from 'react';
import { AboveBar } from '#/components/elements/layout/AboveBar';
import { NotificationPanes } from '#/components/shared/NotificationPanes';
import { COMMUNITY_NOTIFICATIONS_HISTORY } from '#/constants/notifications';
import { screenPadding } from '#/constants/theme';
import { useParams } from '#/hooks/useParams';
import type { CommunityNotification } from '#/records/community';
import { useSelection } from '../components/useSelection';
import { CommNotificationsHistory } from './CommNotificationsHistory';
import { CommNotificationsSettings } from './CommNotificationsSettings';
import { OptionsModal } from './OptionsModal';

export function CommunityNotificationsScreen() {
  const params = useParams<'SCREEN_COMMUNITY_NOTIFICATIONS'>();
  const [isHistory, setIsHistory] = useState(
    params?.selectedCategory === COMMUNITY_NOTIFICATIONS_HISTORY,
  );
  const options = useSelection<CommunityNotification>();

  return (
    <>
      <NotificationPanes
        isHistory={isHistory}
        onChange={setIsHistory}
        history={
          <AboveBar>
            <CommNotificationsHistory onPressThreeDots={options.open} />
          </AboveBar>
        }
        settings={
          <AboveBar>
            <CommNotificationsSettings sidePadding={screenPadding} />
          </AboveBar>
        }
      />
      {options.item && (
        <OptionsModal
          item={options.item}
          isOpen={options.isOpen}
          onClose={options.close}
          onOpenSettings={() => setIsHistory(false)}
        />
      )}
    </>
  );
}
