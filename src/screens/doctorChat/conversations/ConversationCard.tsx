import { StyleSheet } from 'react-native';
import { Avatar } from '#/components/elements/Avatar';
import { Card } from '#/components/elements/Card';
import { Col } from '#/components/elements/Col';
import { Divider } from '#/components/elements/Divider';
import { Icon } from '#/components/elements/Icon';
import type { IconName } from '#/components/elements/icon/IconName';
import { Row } from '#/components/elements/Row';
import { Text } from '#/components/elements/Text';
import { Touchable } from '#/components/elements/Touchable';
import { MEDICAL_TEAM_NAME } from '#/constants/doctorChat';
import { cardRadius, color, spacing } from '#/constants/theme';
import { navigate } from '#/navigation/navigate';
import type { Conversation } from '#/store/entities/doctorChats/types';
import { DOCTOR_CHAT_WEEK_DATE_TIME_FORMAT, formatAs } from '#/utils/dates';

const AVATAR_SIZE = 48;

const Fact = ({ icon, text }: { icon: IconName; text: string }) => (
  <Row.L>
    <Icon type="image" name={icon} size={16} mr={1} />
    <Text variant="small" text={text} />
  </Row.L>
);

export function ConversationCard({ conversation }: { conversation: Conversation }) {
  const { id, doctor, updatedTime, doctorMessagesCount = 0 } = conversation;
  return (
    <Touchable
      onPress={() => navigate('SCREEN_CONVERSATION', { conversationId: id })}
      style={styles.card}
    >
      <Card>
        <Row.L>
          {doctor ? (
            <Avatar size={AVATAR_SIZE} uri={doctor.profilePictureUrl} title={doctor.name} my={0} />
          ) : (
            <Icon type="image" name="nolu-medical-team-avatar" size={AVATAR_SIZE} />
          )}
          <Col.X ml={4}>
            <Text weight="semiBold" text={doctor?.name ?? MEDICAL_TEAM_NAME} />
            {doctor?.title ? (
              <Text variant="small" color={color.textSecondary} text={doctor.title} />
            ) : null}
          </Col.X>
        </Row.L>
        <Divider my={4} />
        <Row.LR style={styles.facts}>
          <Fact
            icon="blank-calendar"
            text={formatAs(DOCTOR_CHAT_WEEK_DATE_TIME_FORMAT, updatedTime)}
          />
          <Fact icon="clock" text={`${doctorMessagesCount} Question Answered`} />
        </Row.LR>
      </Card>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: spacing[4], borderRadius: cardRadius },
  facts: { flexWrap: 'wrap', gap: spacing[1] },
});
