import { type ComponentType, lazy, Suspense } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { loadChunk } from '#/platform/loadChunk';
import { Gradient } from '../Gradient';
import { type WallpaperName, wallpapers } from './wallpapers';

const Scenery = lazy<ComponentType<{ name: WallpaperName }>>(async () => {
  try {
    return { default: (await loadChunk(() => import('./Scenery'))).Scenery };
  } catch {
    // Offline, only the gradient is shown.
    return { default: () => null };
  }
});

type Props = { name: WallpaperName; style?: StyleProp<ViewStyle> };

/** An illustrated background; the gradient renders at once and the drawing loads lazily. */
export const WallpaperPicture = ({ name, style }: Props) => (
  <Gradient
    aria-hidden
    colors={wallpapers[name]}
    style={[StyleSheet.absoluteFill, styles.picture, style]}
  >
    <Suspense>
      <Scenery name={name} />
    </Suspense>
  </Gradient>
);

const styles = StyleSheet.create({
  picture: { overflow: 'hidden' },
});
