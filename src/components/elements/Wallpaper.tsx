import { LinearGradient } from 'expo-linear-gradient';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { WallpaperPicture } from './wallpaper/WallpaperPicture';
import type { WallpaperName } from './wallpaper/wallpapers';

type WallpaperProps = {
  /** A drawn one; else it is a gradient. */
  name?: WallpaperName;
  gradientColors?: readonly [string, string, ...string[]];
  style?: StyleProp<ViewStyle>;
};

const GRADIENT = [color.secondaryBackground, `${color.secondaryBackground}00`] as const;

/** The background of a screen: stands first in it and so behind its content. */
export const Wallpaper = ({ name, gradientColors = GRADIENT, style }: WallpaperProps) =>
  name ? (
    <WallpaperPicture name={name} style={style} />
  ) : (
    <LinearGradient colors={gradientColors} style={[StyleSheet.absoluteFill, style]} />
  );
