import type { ViewStyle } from 'react-native';
import { cardRadius, color, palette, spacing } from '#/constants/theme';

/** The card style of a pressable answer value. */
export const answerField: ViewStyle = {
  width: '100%',
  minHeight: 72,
  paddingHorizontal: spacing[2],
  alignItems: 'center',
  borderRadius: cardRadius,
  backgroundColor: palette.white,
  boxShadow: `2px 0 5px ${color.shadow}`,
};
