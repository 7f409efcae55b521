import { palette } from '#/constants/theme';
import { Path } from '#/platform/svg';
import type { Picture } from './Picture';

/** A picture's shapes, for use inside an SVG of any size. */
export const PictureLayers = ({ picture }: { picture: Picture }) =>
  picture.layers.map(({ fill, stroke, ...layer }) => (
    <Path
      key={`${fill} ${layer.d}`}
      fill={fill ? palette[fill] : 'none'}
      stroke={stroke && palette[stroke]}
      strokeLinecap="round"
      strokeLinejoin="round"
      {...layer}
    />
  ));
