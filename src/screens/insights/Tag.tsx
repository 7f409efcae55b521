import { StyleSheet, View } from 'react-native';
import { Text } from '#/components/elements/text/Text';
import { color, palette, spacing } from '#/constants/theme';

/** A rounded label on a cover page. */
export const Tag = ({ text, isPale = false }: { text: string; isPale?: boolean }) => (
  <View style={[styles.tag, isPale && styles.pale]}>
    <Text variant="small" weight={600} color={isPale ? color.text : palette.white} text={text} />
  </View>
);

const styles = StyleSheet.create({
  tag: {
    paddingHorizontal: spacing[5],
    paddingVertical: spacing[1],
    borderRadius: 25,
    backgroundColor: color.primaryBackground,
  },
  pale: { backgroundColor: color.unSelected },
});
