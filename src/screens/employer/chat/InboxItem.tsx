import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Col } from '#/components/elements/layout/Col';
import { Row } from '#/components/elements/layout/Row';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { color, spacing } from '#/constants/theme';
import { useNow } from '#/hooks/useNow';
import type { Conversation } from '#/records/doctorChats';
import { DAY_MONTH_FORMAT, formatAs, isToday, TIME_FORMAT } from '#/utils/dates';
import { flattenMentions } from '#/utils/mentions';
import { openChat } from './openChat';

export function InboxItem({ data }: { data: Conversation }) {
  const { id, header, snippet = '', isRead, updatedTime, doctor } = data;
  const format = useNow(() =>
    updatedTime && isToday(updatedTime) ? TIME_FORMAT : DAY_MONTH_FORMAT,
  );
  const time = formatAs(format, updatedTime ?? new Date());
  const weight = isRead ? 'normal' : 'semiBold';
  const preview = flattenMentions(snippet);
  const label = [!isRead && 'Unread', header?.chatParty, header?.subject, time, preview];

  return (
    <Touchable
      aria-label={label.filter(Boolean).join(', ')}
      onPress={() => openChat({ conversationId: id })}
      style={styles.row}
    >
      <Avatar size={50} uri={doctor?.profilePictureUrl} title={doctor?.name} my={0} />
      <Col.X>
        <Row.LR>
          <Text isAutoWrap numberOfLines={1} weight={weight} text={header?.chatParty} />
          <Text ml={2} variant="small" weight={weight} style={styles.time} text={time} />
        </Row.LR>
        <Text
          variant="small"
          numberOfLines={1}
          weight={isRead ? 'normal' : 'bold'}
          text={header?.subject}
        />
        <Text variant="small" numberOfLines={2} color={color.textSecondary} text={preview} />
      </Col.X>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  time: { flexShrink: 0 },
  row: { flexDirection: 'row', gap: spacing[4], paddingVertical: spacing[4] },
});
