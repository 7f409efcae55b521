import { type ReactNode, useEffect } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Card } from '#/components/elements/cards/Card';
import { Icon } from '#/components/elements/icons/Icon';
import type { SpacingProps } from '#/components/elements/layout/useSpacingStyle';
import { Text } from '#/components/elements/text/Text';
import { color } from '#/constants/theme';
import { report } from '#/store/report';
import { progressSegments } from './progressSegments';

type ProgressCardProps = SpacingProps & {
  title?: string;
  text?: string;
  /** From 0 to 100. */
  progress: number;
  /** Shown under the bar instead of the text, which is then only read by screen readers. */
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Above this percentage the pin would cover the flag. */
const NEAR_FLAG = 96;
const AHEAD = '#B2BFB3';

/** A three-segment progress bar with a pin at the current value and a flag at the end. */
export function ProgressCard({
  title,
  text,
  progress,
  children,
  containerStyle,
  ...spacing
}: ProgressCardProps) {
  const shown = Math.min(Math.max(progress, 0), 100);
  const { fills, end } = progressSegments(shown);

  useEffect(() => {
    if (progress < 0 || progress > 100) {
      report(new Error('Progress out of range!'), `Progress: ${progress}`);
    }
  }, [progress]);

  return (
    <Card shadow={false} pt={6} pb={2} containerStyle={[styles.card, containerStyle]} {...spacing}>
      {title ? (
        <Text variant="small" weight="semiBold" mb={3}>
          {title}
        </Text>
      ) : null}
      <View
        role="progressbar"
        aria-label={title || text?.trim() || 'Progress'}
        aria-valuemin={0}
        aria-valuemax={100}
        aria-valuenow={Math.round(shown)}
        style={styles.bar}
      >
        {fills.map((fill, part) => (
          <View
            // biome-ignore lint/suspicious/noArrayIndexKey: the segments never reorder
            key={part}
            style={styles.part}
          >
            <View style={[styles.track, part === 0 && styles.first, part === 2 && styles.last]}>
              <View style={[styles.fill, { width: `${fill}%` }]} />
            </View>
            {part === end && shown < NEAR_FLAG ? (
              <Icon
                name="location-sharp"
                size={20}
                containerStyle={[styles.pin, { left: `${fill}%` }]}
              />
            ) : null}
          </View>
        ))}
        <Icon
          name="flag"
          size={20}
          color={shown > 99 ? color.primaryBackground : AHEAD}
          containerStyle={styles.flag}
        />
      </View>
      {text || children ? (
        <View style={styles.below}>{children ?? <Text>{text}</Text>}</View>
      ) : null}
    </Card>
  );
}

const BAR = 10;

const styles = StyleSheet.create({
  card: { backgroundColor: color.secondaryBackground },
  bar: { flexDirection: 'row', gap: 4, marginTop: 28, marginHorizontal: 8 },
  part: { flex: 1 },
  track: { height: BAR, overflow: 'hidden', backgroundColor: color.disabledBackground },
  first: { borderTopLeftRadius: BAR, borderBottomLeftRadius: BAR },
  last: { borderTopRightRadius: BAR, borderBottomRightRadius: BAR },
  fill: { height: '100%', backgroundColor: color.primaryBackground },
  pin: { position: 'absolute', bottom: BAR + 2, marginLeft: -10 },
  flag: { position: 'absolute', bottom: BAR + 2, right: -6 },
  below: { alignItems: 'center', marginTop: 12, marginBottom: 4 },
});
