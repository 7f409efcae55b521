import { Pressable, StyleSheet } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { CHAT_CATEGORY_NOTIFICATION, isAnswerableReminder } from '#/constants/notifications';
import { color } from '#/constants/theme';
import { useNow } from '#/hooks/useNow';
import type { AppNotificationHistory } from '#/records/appNotifications';
import { navigate } from '#/routing/navigate';
import { useAppDispatch } from '#/store';
import { markNotificationRead } from '#/store/entities/appNotifications/histories';
import { fromNow } from '#/utils/fromNowShortHand';
import { CategoryHead } from '../CategoryHead';
import { getCardState } from './cardState';

export function AppNotificationsHistoryCard({ entry }: { entry: AppNotificationHistory }) {
  const dispatch = useAppDispatch();
  const { id, title, body, category, sentAt, target } = entry;
  const age = useNow(() => fromNow(sentAt));
  const { isGreyed, isDisabled } = getCardState(entry);

  function open() {
    dispatch(markNotificationRead(id));
    if (isAnswerableReminder(entry)) navigate('SCREEN_BC_REMINDER_LANDING', { notificationId: id });
    if (category === CHAT_CATEGORY_NOTIFICATION) {
      navigate('SCREEN_NFW_CONVERSATION_SCREEN', { conversationId: target });
    }
  }

  return (
    <Pressable role="button" disabled={isDisabled} onPress={open} style={isGreyed && styles.greyed}>
      <Card pa={5}>
        <Row.LR mb={2} style={styles.head}>
          <CategoryHead category={category} />
          <Text variant="small" color={color.textSecondary} text={age} />
        </Row.LR>
        <Text weight={500} mb={1} text={title} />
        <Text color={color.textSecondary} text={body} />
      </Card>
    </Pressable>
  );
}

const styles = StyleSheet.create({ head: { flexWrap: 'wrap' }, greyed: { opacity: 0.5 } });
