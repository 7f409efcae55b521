import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Avatar } from '#/components/elements/pictures/Avatar';
import { Text } from '#/components/elements/text/Text';
import { useFontScale } from '#/components/elements/text/useFontScale';
import { color } from '#/constants/theme';

type MentionChipProps = { name?: string; picture?: string | null; onPress?: () => void };

/** A member, doctor or group inside a line of text. */
export function MentionChip({ name, picture, onPress }: MentionChipProps) {
  const pictureSize = 15 * useFontScale(2);
  const content = (
    <>
      <View aria-hidden>
        <Avatar size={pictureSize} uri={picture} containerStyle={styles.avatar} />
      </View>
      <Text weight={600} numberOfLines={1} isAutoWrap text={name} />
    </>
  );
  return onPress && name ? (
    <Touchable role="link" onPress={onPress} style={styles.chip}>
      {content}
    </Touchable>
  ) : (
    <View style={styles.chip}>{content}</View>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    minHeight: 22,
    maxWidth: '100%',
    marginHorizontal: 2,
    paddingHorizontal: 6,
    borderRadius: 40,
    verticalAlign: 'middle',
    backgroundColor: color.unSelected,
  },
  avatar: { marginVertical: 0 },
});
