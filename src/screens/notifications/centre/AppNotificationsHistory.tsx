import { useEffect } from 'react';
import { BottomSafeAreaView } from '#/components/elements/layout/BottomSafeAreaView';
import { FlatList } from '#/components/elements/lists/FlatList';
import { ListStatus } from '#/components/shared/ListStatus';
import { DID_AWARE_NOTIFICATION } from '#/constants/storageKeys';
import { usePagedList } from '#/hooks/usePagedList';
import { savedValues } from '#/platform/savedValues';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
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
  const history = useAppSelector(getAppNotificationsHistory);
  const list = usePagedList(fetchAppNotificationsHistories, {}, history);

  useEffect(() => {
    attempt('saving the notification flag', () => savedValues.set(DID_AWARE_NOTIFICATION, true));
    dispatch(updateDidAwareNotification({ data: {} }));
  }, [dispatch]);

  useEffect(
    () =>
      PushNotificationManager.onArrival(() => {
        dispatch(fetchAppNotificationsHistories({ page: 1 }));
      }),
    [dispatch],
  );

  return (
    <FlatList
      data={history.data}
      renderItem={({ item }) => <AppNotificationsHistoryCard entry={item} />}
      initialNumToRender={7}
      contentContainerStyle={cardListStyle}
      showsVerticalScrollIndicator={false}
      ListFooterComponentStyle={{ flexGrow: 1 }}
      ListFooterComponent={
        <>
          <ListStatus
            list={list}
            isEmpty={history.data.length === 0}
            emptyText="No notifications yet."
            failedText="We couldn't load your notifications."
          />
          <BottomSafeAreaView />
        </>
      }
      refreshing={list.isRefreshing}
      onRefresh={() => list.refresh()}
      onEndReached={list.loadMore}
    />
  );
}
