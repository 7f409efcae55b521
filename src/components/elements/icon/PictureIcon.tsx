import { View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { palette } from '#/constants/theme';
import type { IconName } from './IconName';
import { usePicture } from './usePicture';

interface Props {
  name: IconName;
  width: number;
  height: number;
  /** Without it the picture is decoration, which a screen reader passes over. */
  accessibilityLabel?: string;
}

export function PictureIcon({ name, width, height, accessibilityLabel }: Props) {
  const picture = usePicture(name);

  return (
    <View
      style={{ width, height }}
      role={accessibilityLabel ? 'img' : undefined}
      aria-label={accessibilityLabel}
      aria-hidden={!accessibilityLabel}
    >
      {picture && (
        <Svg width={width} height={height} viewBox={`0 0 ${picture.width} ${picture.height}`}>
          {picture.layers.map(({ fill, stroke, ...layer }) => (
            <Path
              key={layer.d}
              fill={fill ? palette[fill] : 'none'}
              stroke={stroke && palette[stroke]}
              strokeLinecap="round"
              strokeLinejoin="round"
              {...layer}
            />
          ))}
        </Svg>
      )}
    </View>
  );
}
