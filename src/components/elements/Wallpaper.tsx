import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '#/constants/theme';

type WallpaperProps = {
  gradientColors?: readonly [string, string, ...string[]];
  style?: StyleProp<ViewStyle>;
};

const GRADIENT = [color.secondaryBackground, `${color.secondaryBackground}00`] as const;

/** The background of a screen: stands first in it and so behind its content. */
export const Wallpaper = ({ gradientColors = GRADIENT, style }: WallpaperProps) => (
  <LinearGradient colors={gradientColors} style={[StyleSheet.absoluteFill, style]} />
);
