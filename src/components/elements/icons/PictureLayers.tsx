import { Path } from '#/platform/svg';
import { type Picture, toColor } from './Picture';

/** A picture's shapes, for use inside an SVG of any size. */
export const PictureLayers = ({ picture }: { picture: Picture }) =>
  picture.layers.map(({ fill, stroke, ...layer }) => (
    <Path
      key={`${fill} ${layer.d}`}
      fill={toColor(fill) ?? 'none'}
      stroke={toColor(stroke)}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...layer}
    />
  ));
