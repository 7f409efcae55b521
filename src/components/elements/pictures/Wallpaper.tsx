import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { Gradient } from './Gradient';
import { WallpaperPicture } from './wallpaper/WallpaperPicture';
import type { WallpaperName } from './wallpaper/wallpapers';

type WallpaperProps = {
  /** An illustrated wallpaper; omit for a gradient. */
  name?: WallpaperName;
  gradientColors?: readonly [string, string, ...string[]];
  style?: StyleProp<ViewStyle>;
};

const GRADIENT = [color.secondaryBackground, `${color.secondaryBackground}00`] as const;

/** A screen background; render it first, so that it is behind the content. */
export const Wallpaper = ({ name, gradientColors = GRADIENT, style }: WallpaperProps) =>
  name ? (
    <WallpaperPicture name={name} style={style} />
  ) : (
    <Gradient colors={gradientColors} style={[StyleSheet.absoluteFill, style]} />
  );
