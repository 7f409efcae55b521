import { Path, Svg } from '#/platform/svg';
import type { GlyphName } from './GlyphName';
import { useGlyph } from './usePicture';

type GlyphIconProps = { name: GlyphName; size: number; color: string };

/** One of the app's one-colour icons. `Icon` reserves its space while it loads. */
export const GlyphIcon = ({ name, size, color }: GlyphIconProps) => (
  <Svg width={size} height={size} viewBox="0 0 512 512">
    <Path d={useGlyph(name)} fill={color} />
  </Svg>
);
