import { Animated, Easing, StyleSheet, View } from 'react-native';
import { cardRadius, palette, spacing } from '#/constants/theme';
import { range } from '#/utils/lists';
import { useLoop } from './useLoop';

const ROWS = range(0, 4);
/** A faster response is not held up by animation frames. */
const PULSE_DELAY_MS = 300;

type ListLoadingProps = {
  /** Cards in two columns. */
  isGrid?: boolean;
};

/** The shape of a list's first rows, while they load. */
export function ListLoading({ isGrid = false }: ListLoadingProps) {
  const loop = useLoop({ duration: 1600, delay: PULSE_DELAY_MS, easing: Easing.linear });
  const opacity = loop.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 0.4, 1] });
  return (
    <Animated.View
      role="progressbar"
      aria-label="Loading"
      style={[isGrid ? styles.grid : styles.rows, { opacity }]}
    >
      {ROWS.map((row) =>
        isGrid ? (
          <View key={row} style={styles.card} />
        ) : (
          <View key={row} style={styles.row}>
            <View style={styles.picture} />
            <View style={styles.lines}>
              <View style={[styles.line, styles.title]} />
              <View style={styles.line} />
            </View>
          </View>
        ),
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  rows: { gap: spacing[6], paddingVertical: spacing[5] },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: spacing[4], paddingVertical: spacing[2] },
  card: {
    flexGrow: 1,
    width: '45%',
    height: 140,
    borderRadius: cardRadius,
    backgroundColor: palette.lighterGrey,
  },
  row: { flexDirection: 'row', alignItems: 'center', gap: spacing[4] },
  picture: { width: 44, height: 44, borderRadius: 22, backgroundColor: palette.lighterGrey },
  lines: { flex: 1, gap: spacing[2] },
  line: { height: 12, borderRadius: 6, backgroundColor: palette.lighterGrey },
  title: { width: '45%' },
});
