import type { ComponentProps } from 'react';
import {
  Image,
  type ImageProps,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';
import { cardRadius, color, componentPadding, palette } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';

export type CardProps = Omit<ComponentProps<typeof View>, 'style'> &
  SpacingProps & {
    containerStyle?: StyleProp<ViewStyle>;
    /** A picture that fills the card. */
    imageBackgroundProps?: ImageProps;
    width?: ViewStyle['width'];
    height?: ViewStyle['height'];
    shadow?: boolean;
  };

export function Card({
  containerStyle,
  imageBackgroundProps,
  width,
  height,
  shadow = true,
  children,
  ...props
}: CardProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  const box = [styles.card, shadow && styles.shadow, { width, height }];
  if (!imageBackgroundProps) {
    return (
      <View {...rest} style={[box, styles.padded, containerStyle, spacingStyle]}>
        {children}
      </View>
    );
  }
  return (
    <View {...rest} style={[box, containerStyle]}>
      <View style={[styles.content, styles.padded, spacingStyle]}>
        <Image {...imageBackgroundProps} style={styles.picture} />
        {children}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { borderRadius: cardRadius, backgroundColor: palette.white },
  padded: { padding: componentPadding },
  shadow: { boxShadow: `2px 0 5px ${color.shadow}` },
  picture: { ...StyleSheet.absoluteFill, borderRadius: cardRadius },
  content: { flexGrow: 1 },
});
