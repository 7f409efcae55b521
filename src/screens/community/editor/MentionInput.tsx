import { StyleSheet, TextInput } from 'react-native';
import { fontFaces } from '#/constants/theme';
import type { MentionInputProps } from './MentionInput.types';
import { MentionRuns } from './MentionRuns';
import { mentionStyles } from './mentionStyles';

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
    <MentionRuns parts={parsed.parts} boldStyle={styles.bold} />
  </TextInput>
);

const styles = StyleSheet.create({
  field: { textAlignVertical: 'top' },
  bold: { fontFamily: fontFaces.semiBold },
});
