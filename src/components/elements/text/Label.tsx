import type { ViewStyle } from 'react-native';
import { Circle } from '../icons/Circle';
import { Icon, type IconProps } from '../icons/Icon';
import type { FlexProps } from '../layout/createFlex';
import { Row } from '../layout/Row';
import { Text } from './Text';

type Dot = Pick<ViewStyle, 'borderStyle' | 'borderColor' | 'borderWidth'> & { color?: string };

type LabelProps = Omit<FlexProps, 'children'> & {
  text: string;
  iconPosition?: 'left' | 'right';
} & ({ variant?: 'default'; iconProps?: IconProps } | { variant: 'annotation'; iconProps: Dot });

function Mark(props: LabelProps) {
  if (props.variant !== 'annotation') return props.iconProps && <Icon {...props.iconProps} />;
  const { color, ...border } = props.iconProps;
  return <Circle color={color} style={[{ width: 16, height: 16 }, border]} />;
}

/** Small text with an icon or a legend dot. */
export function Label(props: LabelProps) {
  const { text, iconPosition = 'left', variant, iconProps, style, ...rest } = props;
  return (
    <Row.L {...rest} style={[{ gap: 8, padding: 1, margin: 1 }, style]}>
      {iconPosition === 'left' && <Mark {...props} />}
      <Text variant="small" isAutoWrap>
        {text}
      </Text>
      {iconPosition === 'right' && <Mark {...props} />}
    </Row.L>
  );
}
