import {
  Image as NativeImage,
  type ImageProps as NativeImageProps,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';
import { Touchable } from '../buttons/Touchable';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';

type ImageProps = NativeImageProps &
  SpacingProps & {
    containerStyle?: StyleProp<ViewStyle>;
    onPress?: () => void;
  };

/** A remote or local image. */
export function Image({ containerStyle, onPress, ...props }: ImageProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  const style = [containerStyle, spacingStyle];
  if (!onPress) {
    return (
      <View style={style}>
        <NativeImage {...rest} />
      </View>
    );
  }
  return (
    <Touchable aria-label={rest.alt ?? rest['aria-label']} onPress={onPress} style={style}>
      <NativeImage {...rest} />
    </Touchable>
  );
}
