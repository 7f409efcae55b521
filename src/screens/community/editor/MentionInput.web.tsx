import { ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import { withTextSize } from '#/components/elements/text/withTextSize';
import { color } from '#/constants/theme';
import type { MentionInputProps } from './MentionInput.types';
import { MentionRuns } from './MentionRuns';
import { mentionStyles } from './mentionStyles';

/** Keeps an empty last line as high as any other. */
const ZERO_WIDTH_SPACE = '\u200b';

const textStyle = withTextSize(mentionStyles.text);

/**
 * A textarea cannot style parts of its text, so a transparent one lies over a styled copy.
 * The copy sets the height, and both scroll together.
 */
export const MentionInput = ({
  parsed,
  minHeight,
  maxHeight,
  onSelect,
  ...props
}: MentionInputProps) => (
  <ScrollView style={[styles.scroller, { maxHeight }]}>
    <View style={{ minHeight }}>
      <Text aria-hidden style={textStyle}>
        <MentionRuns parts={parsed.parts} boldStyle={styles.bold} />
        {ZERO_WIDTH_SPACE}
      </Text>
      <TextInput
        {...props}
        multiline
        onSelectionChange={({ nativeEvent }) => onSelect(nativeEvent.selection)}
        // A browser reports the caret later, and not at all once the group picker has the focus.
        onChange={({ target }) => {
          if (target instanceof HTMLTextAreaElement)
            onSelect({ start: target.selectionStart, end: target.selectionEnd });
        }}
        value={parsed.plainText}
        style={[textStyle, StyleSheet.absoluteFill, styles.field]}
      />
    </View>
  </ScrollView>
);

const styles = StyleSheet.create({
  scroller: { flexGrow: 0 },
  field: { color: color.transparent, caretColor: color.text, overflow: 'hidden', outlineWidth: 0 },
  // A bold face is wider, and the caret would drift away from the letters.
  bold: { WebkitTextStroke: '0.5px' },
});
