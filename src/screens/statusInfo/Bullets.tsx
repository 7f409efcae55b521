import { StyleSheet, View } from 'react-native';
import { Row } from '#/components/elements/layout/Row';
import { Text } from '#/components/elements/text/Text';
import { spacing } from '#/constants/theme';

/** A bulleted list with hanging indents. */
export const Bullets = ({ items }: { items: readonly string[] }) => (
  <View role="list" style={styles.list}>
    {items.map((item) => (
      <Row key={item} role="listitem" style={styles.item}>
        <Text>•</Text>
        <Text style={styles.text}>{item}</Text>
      </Row>
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: { gap: spacing[2], paddingLeft: spacing[2] },
  item: { gap: spacing[2] },
  text: { flex: 1 },
});
