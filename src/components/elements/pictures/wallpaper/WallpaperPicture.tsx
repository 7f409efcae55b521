import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { AfterPaint } from '#/platform/scheduling';
import { Gradient } from '../Gradient';
import { Scenery } from './Scenery';
import { type WallpaperName, wallpapers } from './wallpapers';

type Props = { name: WallpaperName; style?: StyleProp<ViewStyle> };

/** An illustrated background; the drawing follows once the gradient and the page's text are painted. */
export const WallpaperPicture = ({ name, style }: Props) => (
  <Gradient
    aria-hidden
    colors={wallpapers[name]}
    style={[StyleSheet.absoluteFill, styles.picture, style]}
  >
    <AfterPaint>
      <Scenery name={name} />
    </AfterPaint>
  </Gradient>
);

const styles = StyleSheet.create({
  picture: { overflow: 'hidden' },
});
