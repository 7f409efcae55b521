import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native';
import { color } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from '../layout/useSpacingStyle';

type LoadingProps = SpacingProps & ActivityIndicatorProps;

export function Loading({ color: ownColor = color.primary, style, ...props }: LoadingProps) {
  const [spacingStyle, rest] = useSpacingStyle(props);
  return (
    <ActivityIndicator
      aria-label="Loading"
      {...rest}
      color={ownColor}
      style={[style, spacingStyle]}
    />
  );
}
