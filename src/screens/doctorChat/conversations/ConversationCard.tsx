import { StyleSheet } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import { Col } from '#/components/elements/layout/Col';
import { Divider } from '#/components/elements/layout/Divider';
import { Row } from '#/components/elements/layout/Row';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { MEDICAL_TEAM_NAME } from '#/constants/doctorChat';
import type { IconName } from '#/constants/IconName';
import { cardRadius, color, spacing } from '#/constants/theme';
import type { Conversation } from '#/records/doctorChats';
import { navigate } from '#/routing/navigate';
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
