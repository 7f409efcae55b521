import { StyleSheet } from 'react-native';
import { color, fontFaces, palette } from '#/constants/theme';
import { type MentionData, TRIGGER_MENTION_GROUP, TRIGGER_MENTION_TOPIC } from '#/utils/mentions';

export const mentionStyles = StyleSheet.create({
  text: {
    paddingHorizontal: 0,
    paddingVertical: 10,
    fontFamily: fontFaces.normal,
    fontSize: 14,
    lineHeight: 22,
    color: color.text,
  },
  focusedFrame: { borderColor: palette.fadedJade, boxShadow: `0 0 0 3px ${color.unSelected}` },
  link: { color: palette.fadedMention },
  chip: { backgroundColor: color.unSelected },
});

export const getMentionStyle = ({ trigger }: MentionData) =>
  trigger === TRIGGER_MENTION_GROUP || trigger === TRIGGER_MENTION_TOPIC
    ? mentionStyles.link
    : mentionStyles.chip;
