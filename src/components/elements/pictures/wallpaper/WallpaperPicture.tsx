import { Suspense } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { Gradient } from '../Gradient';
import { lazyDrawing } from '../lazyDrawing';
import { type WallpaperName, wallpapers } from './wallpapers';

const Scenery = lazyDrawing(() => import('./Scenery'), 'Scenery');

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
