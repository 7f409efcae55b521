import { CHANNEL_LOCAL_PUSH, EVENT_LOCAL_PUSH } from '#/constants/realtime';
import { useChannel } from '#/hooks/useChannel';
import { localServer } from '#/platform/localServer';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { PushNotificationManager } from '#/store/push/PushNotificationManager';
import { NotificationBanners } from './NotificationBanners';
import { useUserChannels } from './useUserChannels';

/** Listens for the signed-in user's realtime events, and for the local server's pushes. */
export function LiveUpdates() {
  const { id } = useAppSelector(getCurrentUser);
  useUserChannels(id);
  useChannel(localServer && CHANNEL_LOCAL_PUSH + id, {
    [EVENT_LOCAL_PUSH]: PushNotificationManager.onNotificationReceived,
  });
  return <NotificationBanners />;
}
