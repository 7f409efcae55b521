/*
 * Draws one dot per page, with all but the current one smaller and paler, and gives the row a
 * label that tells the position.
 */
import { StyleSheet, View } from 'react-native';
import { palette, spacing } from '#/constants/theme';
import { Row } from './Row';

type PageDotsProps = { count: number; index: number };

/**
 * The index counts from 0 and the label from 1: index 0 with count 3 reads "Page 1 of 3".
 */
export const PageDots = ({ count, index }: PageDotsProps) => (
  <Row.C role="img" aria-label={`Page ${index + 1} of ${count}`}>
    {[...Array(count).keys()].map((position) => (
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
