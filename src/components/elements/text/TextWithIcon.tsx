import type { StyleProp, ViewStyle } from 'react-native';
import type { IoniconName } from '../icons/GlyphIcon';
import { Icon } from '../icons/Icon';
import type { IconName } from '../icons/IconName';
import { Row } from '../layout/Row';
import type { SpacingProps } from '../layout/useSpacingStyle';
import { Text, type TextProps } from './Text';

type TextWithIconProps = SpacingProps & {
  content: string;
  iconColor?: string;
  textProps?: TextProps;
  containerStyle?: StyleProp<ViewStyle>;
} & ({ iconType?: 'image'; iconName: IconName } | { iconType: 'ionicon'; iconName: IoniconName });

/** A list item with an icon as its bullet. */
export function TextWithIcon(props: TextWithIconProps) {
  const { content, iconColor, textProps, containerStyle, iconType, iconName, ...spacing } = props;
  return (
    <Row.L style={containerStyle} {...spacing}>
      {props.iconType === 'ionicon' ? (
        <Icon name={props.iconName} color={iconColor} />
      ) : (
        <Icon type="image" name={props.iconName} />
      )}
      <Text ml={4} isAutoWrap {...textProps}>
        {content}
      </Text>
    </Row.L>
  );
}
