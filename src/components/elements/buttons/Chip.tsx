import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { color, componentPadding, palette } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';
import { Text } from '../text/Text';
import { Touchable, type TouchableProps } from './Touchable';

type ChipProps = Omit<TouchableProps, 'style' | 'children'> &
  SpacingProps & {
    title: string;
    icon?: ReactNode;
    containerStyle?: StyleProp<ViewStyle>;
    buttonStyle?: StyleProp<ViewStyle>;
    titleStyle?: StyleProp<TextStyle>;
  };

/** A small selectable tag. */
export function Chip({
  title,
  icon,
  containerStyle,
  buttonStyle,
  titleStyle,
  ...props
}: ChipProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  return (
    <View style={[styles.place, containerStyle, spacingStyle]}>
      <Touchable {...rest} style={[styles.chip, buttonStyle]}>
        {icon}
        <Text weight={600} isAutoWrap style={titleStyle}>
          {title}
        </Text>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  place: { maxWidth: '100%' },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 44,
    padding: componentPadding,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: color.shadow,
    backgroundColor: palette.white,
  },
});
