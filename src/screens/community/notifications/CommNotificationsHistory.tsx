import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { PagedFlatList } from '#/components/shared/PagedFlatList';
import { DID_AWARE_COMMUNITY_NOTIFICATION } from '#/constants/storageKeys';
import { color, palette, spacing } from '#/constants/theme';
import { usePagedList } from '#/hooks/usePagedList';
import { savedValues } from '#/platform/savedValues';
import type { CommunityNotification } from '#/records/community';
import { navigate } from '#/routing/navigate';
import { useAppDispatch, useAppSelector } from '#/store';
import { attempt } from '#/store/attempt';
import { inBackground } from '#/store/background';
import {
  fetchCommunityNotifsHistories,
  getCommunityNotifsHistories,
  updateCommunityNotifsHistory,
} from '#/store/entities/community/notifications';
import { updateDidAwareCommunityNotification } from '#/store/entities/users/authRequests';
import { PushNotificationManager } from '#/store/push/PushNotificationManager';
import { getNotificationHistoryId } from '#/utils/pushData';
import { Age } from '../components/Age';
import { MoreButton } from '../components/ItemActions';
import { NotificationText } from './NotificationText';

type HistoryProps = { onPressThreeDots: (item: CommunityNotification) => void };

function CommNotificationsCard({
  item,
  onPressThreeDots,
}: HistoryProps & { item: CommunityNotification }) {
  const dispatch = useAppDispatch();
  const lineCount = Math.round(2 * useFontScale(2));

  function open() {
    navigate('SCREEN_TOPIC_DETAIL', { topicId: item.topic.id, forceRefreshAt: Date.now() });
    if (!item.readAt) inBackground(() => dispatch(updateCommunityNotifsHistory({ id: item.id })));
  }

  return (
    <Row.LR
      role="article"
      aria-label={item.readAt ? 'Read notification' : 'Unread notification'}
      pl="screen"
      pr={2}
      style={[styles.row, item.readAt ? styles.read : styles.unread]}
    >
      <Touchable onPress={open} style={styles.text}>
        <NotificationText content={item.content} variant="small" numberOfLines={lineCount} />
      </Touchable>
      <Col.C ml={2} pt={2}>
        <Text variant="small" color={color.textSecondary}>
          <Age of={item.lastSentAt} />
        </Text>
        <MoreButton onPress={() => onPressThreeDots(item)} />
      </Col.C>
    </Row.LR>
  );
}

export function CommNotificationsHistory({ onPressThreeDots }: HistoryProps) {
  const dispatch = useAppDispatch();
  const history = useAppSelector(getCommunityNotifsHistories);
  const list = usePagedList(fetchCommunityNotifsHistories, {}, history);

  useEffect(() => {
    attempt('saving the community notification flag', () =>
      savedValues.set(DID_AWARE_COMMUNITY_NOTIFICATION, true),
    );
    inBackground(() => dispatch(updateDidAwareCommunityNotification({ data: { unread: true } })));
  }, [dispatch]);

  // A tap on a push does not mount this list again when it is already open.
  useEffect(
    () =>
      PushNotificationManager.onArrival(({ data }) => {
        if (!getNotificationHistoryId(data)) return;
        dispatch(fetchCommunityNotifsHistories({ page: 1, isLoadMore: true }));
      }),
    [dispatch],
  );

  return (
    <PagedFlatList
      list={list}
      data={history.data}
      renderItem={({ item }) => (
        <CommNotificationsCard item={item} onPressThreeDots={onPressThreeDots} />
      )}
      emptyText="No notifications yet."
      failedText="We couldn't load your notifications."
    />
  );
}

const styles = StyleSheet.create({
  row: { borderBottomWidth: 1, borderColor: color.line },
  read: { backgroundColor: palette.liteWhite },
  unread: { backgroundColor: palette.white },
  text: { flex: 1, alignSelf: 'stretch', justifyContent: 'center', paddingVertical: spacing[2] },
});
