import { StyleSheet, Text, TextInput } from 'react-native';
import { fontFaces } from '#/constants/theme';
import type { MentionInputProps } from './MentionInput.types';
import { getMentionStyle, mentionStyles } from './mentionStyles';

/** A native text field takes styled runs as its children. */
export const MentionInput = ({
  parsed,
  minHeight,
  maxHeight,
  onSelect,
  ...props
}: MentionInputProps) => (
  <TextInput
    {...props}
    multiline
    onSelectionChange={({ nativeEvent }) => onSelect(nativeEvent.selection)}
    style={[mentionStyles.text, styles.field, { minHeight, maxHeight }]}
  >
    <Text>
      {parsed.parts.map(({ text, data, position }) =>
        data ? (
          <Text
            key={`${position.start}${data.original}`}
            style={[getMentionStyle(data), styles.bold]}
          >
            {text}
          </Text>
        ) : (
          text
        ),
      )}
    </Text>
  </TextInput>
);

const styles = StyleSheet.create({
  field: { textAlignVertical: 'top' },
  bold: { fontFamily: fontFaces.semiBold },
});
