import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { DID_AWARE_NOTIFICATION } from '#/constants/storageKeys';
import { spacing } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { savedValues } from '#/platform/savedValues';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { inBackground } from '#/store/background';
import {
  fetchAppNotificationsHistories,
  getAppNotificationsHistory,
} from '#/store/entities/appNotifications/histories';
import { updateDidAwareNotification } from '#/store/entities/users/authRequests';
import { PushNotificationManager } from '#/store/push/PushNotificationManager';
import { cardListStyle } from '../cardListStyle';
import { AppNotificationsHistoryCard } from './AppNotificationsHistoryCard';

export function AppNotificationsHistory() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const history = useAppSelector(getAppNotificationsHistory);
  const list = usePagedList(fetchAppNotificationsHistories, {}, history);

  useEffect(() => {
    attempt('saving the notification flag', () => savedValues.set(DID_AWARE_NOTIFICATION, true));
    inBackground(() => dispatch(updateDidAwareNotification({ data: {} })));
  }, [dispatch]);

  useEffect(
    () =>
      PushNotificationManager.onArrival(() => {
        dispatch(fetchAppNotificationsHistories({ page: 1, isLoadMore: true }));
      }),
    [dispatch],
  );

  return (
    <PagedFlatList
      list={list}
      data={history.data}
      renderItem={({ item }) => <AppNotificationsHistoryCard entry={item} />}
      initialNumToRender={7}
      emptyText="No notifications yet."
      failedText="We couldn't load your notifications."
      contentContainerStyle={[cardListStyle, { paddingBottom: bottom + spacing[4] }]}
      showsVerticalScrollIndicator={false}
    />
  );
}
