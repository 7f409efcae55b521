import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Gradient } from '#/components/elements/pictures/Gradient';
import { palette } from '#/constants/theme';

const COLORS = [
  `${palette.outerSpace}00`,
  `${palette.outerSpace}B2`,
  `${palette.outerSpace}E6`,
] as const;

/** Darkens the foot of a picture, so that white text on it can be read. */
export const TitleShade = ({
  style,
  children,
}: PropsWithChildren<{ style: StyleProp<ViewStyle> }>) => (
  <Gradient colors={COLORS} locations={[0, 0.45, 1]} style={[styles.shade, style]}>
    {children}
  </Gradient>
);

const styles = StyleSheet.create({ shade: { marginTop: 'auto', paddingTop: 36 } });
