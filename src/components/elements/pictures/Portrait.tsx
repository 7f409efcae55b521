import { StyleSheet, View } from 'react-native';
import { palette } from '#/constants/theme';
import { Path, Svg } from '#/platform/svg';

const { fadedJade, period, fadedBgMention, eggshell, cream, azure, karry } = palette;

/** One faceless figure in several colours, so that it can't be mistaken for somebody else. */
export const FIGURES = [fadedJade, period].flatMap((fill) =>
  [fadedBgMention, eggshell, cream, azure, karry].map((ground) => ({ fill, ground })),
);

const HEAD = 'M24 11a8.5 8.5 0 1 1 0 17a8.5 8.5 0 0 1 0-17z';
const SHOULDERS = 'M8 48c0-11 6.5-17 16-17s16 6 16 17z';

/** Users without a photo get the same figure until the app restarts. */
const defaultFigure = FIGURES[Math.floor(Math.random() * FIGURES.length)];

type PortraitProps = { size: number; figure?: (typeof FIGURES)[number]; ground?: string };

/** A placeholder for someone without a photo. */
export const Portrait = ({ size, figure = defaultFigure, ground }: PortraitProps) => (
  <View
    style={[styles.round, { width: size, height: size, backgroundColor: ground ?? figure?.ground }]}
  >
    <Svg width={size} height={size} viewBox="0 0 48 48">
      <Path d={HEAD + SHOULDERS} fill={figure?.fill} />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  round: { borderRadius: 1000, overflow: 'hidden' },
});
