/*
 * Draws the platform's spinner in the primary colour unless the caller passes another.
 */
import { ActivityIndicator, type StyleProp, type ViewStyle } from 'react-native';
import { color } from '#/constants/theme';
import { type SpacingProps, useSpacingStyle } from './useSpacingStyle';

type LoadingProps = SpacingProps & { color?: string; style?: StyleProp<ViewStyle> };

export function Loading({ color: ownColor = color.primary, style, ...props }: LoadingProps) {
  const [spacingStyle] = useSpacingStyle(props);
  // Spacing comes last, so it wins where the caller's style sets the same key.
  return <ActivityIndicator aria-label="Loading" color={ownColor} style={[style, spacingStyle]} />;
}
