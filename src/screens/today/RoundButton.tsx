import { StyleSheet, View } from 'react-native';
import { Touchable } from '#/components/elements/buttons/Touchable';
import { Icon, type IconProps } from '#/components/elements/icons/Icon';
import { type SpacingProps, useSpacingStyle } from '#/components/elements/layout/useSpacingStyle';
import { Text, type TextProps } from '#/components/elements/text/Text';
import { color, palette } from '#/constants/theme';

const SIZES = {
  mini: { width: 60, borderSize: 4 },
  tiny: { width: 80, borderSize: 4 },
  small: { width: 80, borderSize: 4 },
  medium: { width: 110, borderSize: 4 },
  large: { width: 200, borderSize: 4 },
  big: { width: 220, borderSize: 4 },
  huge: { width: 256, borderSize: 24 },
  massive: { width: 350, borderSize: 4 },
};

type RoundButtonProps = SpacingProps & {
  title: string;
  titleProps?: TextProps;
  iconProps: IconProps;
  size?: keyof typeof SIZES;
  containerStyle?: { backgroundColor?: string; width?: number; borderSize?: number };
  onPress?: () => void;
};

/** A round icon button with a label below. */
export function RoundButton({
  title,
  titleProps,
  iconProps,
  size = 'medium',
  containerStyle,
  onPress,
  ...props
}: RoundButtonProps) {
  const [spacingStyle] = useSpacingStyle(props);
  const { width, borderSize, backgroundColor } = { ...SIZES[size], ...containerStyle };
  return (
    <View style={[styles.ground, { width, height: width }, spacingStyle]}>
      <Touchable
        onPress={onPress}
        style={[
          styles.circle,
          { width, height: width, borderWidth: borderSize },
          backgroundColor !== undefined && { backgroundColor },
        ]}
      >
        <Icon size={25} color={palette.white} {...iconProps} />
        <Text
          weight="bold"
          color={palette.white}
          textAlign="center"
          mt={1}
          numberOfLines={1}
          adjustsFontSizeToFit
          maxFontSizeMultiplier={1.3}
          {...titleProps}
        >
          {title}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { borderRadius: 1000, backgroundColor: palette.white },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 1000,
    borderColor: palette.white,
    backgroundColor: color.primaryBackground,
    boxShadow: `0 2px 8px ${palette.outerSpaceA02}`,
  },
});
