import type { IconName } from '#/constants/IconName';
import { Svg } from '#/platform/svg';
import { PictureLayers } from './PictureLayers';
import { usePicture } from './usePicture';

type Props = { name: IconName; width: number; height: number };

/** One of the app's pictures. `Icon` reserves its space while it loads. */
export function PictureIcon({ name, width, height }: Props) {
  const picture = usePicture(name);
  if (!picture) return null;
  return (
    <Svg width={width} height={height} viewBox={`0 0 ${picture.width} ${picture.height}`}>
      <PictureLayers picture={picture} />
    </Svg>
  );
}
