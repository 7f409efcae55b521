import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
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
  <LinearGradient colors={COLORS} locations={[0, 0.45, 1]} style={[styles.shade, style]}>
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({ shade: { marginTop: 'auto', paddingTop: 36 } });
