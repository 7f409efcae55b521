import { StyleSheet, View } from 'react-native';
import { palette, spacing } from '#/constants/theme';
import { range } from '#/utils/lists';
import { Row } from '../layout/Row';

type PageDotsProps = { count: number; index: number };

export const PageDots = ({ count, index }: PageDotsProps) => (
  <Row.C accessible role="img" aria-label={`Page ${index + 1} of ${count}`}>
    {range(0, count).map((position) => (
      <View key={position} style={[styles.dot, position !== index && styles.other]} />
    ))}
  </Row.C>
);

const styles = StyleSheet.create({
  dot: {
    width: 10,
    height: 10,
    marginHorizontal: spacing[1],
    borderRadius: 5,
    backgroundColor: palette.fadedJade,
  },
  other: { opacity: 0.4, transform: [{ scale: 0.6 }] },
});
