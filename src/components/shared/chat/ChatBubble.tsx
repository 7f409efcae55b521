import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Icon } from '#/components/elements/icons/Icon';
import { Avatar, type AvatarProps } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';
import { animateTo } from '#/platform/motion';
import type { ChatMessage } from '#/records/doctorChats';
import { ParseMentionValues } from '../mentions/ParseMentionValues';

const AVATAR_SIZE = 40;
const SLIDE_DISTANCE = 32;

export type ChatBubbleProps = {
  message: ChatMessage;
  isOwn: boolean;
  /** Her picture, as in the header. */
  ownPicture: Pick<AvatarProps, 'uri' | 'title'>;
  /** The last of one sender's messages in a row, which gets the avatar. */
  endsRun: boolean;
  slidesIn: boolean;
  hasNameInside: boolean;
  hasNameBelow: boolean;
};

/** One message: hers on the right, everyone else's on the left. */
export function ChatBubble({
  message: { message, fromUser },
  isOwn,
  ownPicture,
  endsRun,
  slidesIn,
  hasNameInside,
  hasNameBelow,
}: ChatBubbleProps) {
  const [offset] = useState(() =>
    slidesIn ? new Animated.Value(isOwn ? SLIDE_DISTANCE : -SLIDE_DISTANCE) : undefined,
  );
  useEffect(() => {
    const animation = offset && animateTo(offset, 0);
    animation?.start();
    return () => animation?.stop();
  }, [offset]);

  const name = fromUser?.name;
  const picture = isOwn ? ownPicture : { uri: fromUser?.profilePictureUrl, title: name };
  const avatar = fromUser ? (
    <Avatar size={AVATAR_SIZE} my={0} {...picture} />
  ) : (
    <Icon type="image" name="nolu-medical-team-avatar" size={AVATAR_SIZE} />
  );

  return (
    <Animated.View style={[styles.message, offset && { transform: [{ translateX: offset }] }]}>
      <View style={[styles.row, isOwn && styles.ownRow]}>
        <View style={styles.avatar}>{endsRun && avatar}</View>
        <View style={[styles.bubble, isOwn ? styles.own : styles.other]}>
          <ParseMentionValues isDoctorChat value={message} textStyle={styles.text} />
          {hasNameInside && name ? <Text weight="bold" mt={3} text={name} /> : null}
        </View>
      </View>
      {hasNameBelow && name ? (
        <Text variant="small" numberOfLines={1} style={styles.nameBelow} text={name} />
      ) : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  message: { marginBottom: spacing[3] },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: spacing[2] },
  ownRow: { flexDirection: 'row-reverse' },
  avatar: { width: AVATAR_SIZE },
  bubble: { flexShrink: 1, padding: spacing[5], borderRadius: 16 },
  text: { color: palette.outerSpaceA08 },
  own: { marginLeft: spacing[5], borderBottomRightRadius: 0, backgroundColor: palette.azure },
  other: {
    marginRight: spacing[5],
    borderBottomLeftRadius: 0,
    backgroundColor: palette.outerSpaceA01,
  },
  nameBelow: {
    marginTop: spacing[1],
    marginLeft: AVATAR_SIZE + spacing[2],
    color: color.textSecondary,
  },
});
