import type { ViewStyle } from 'react-native';
import { cardRadius, color, palette } from '#/constants/theme';

/** The card style of a pressable answer value. */
export const answerField: ViewStyle = {
  width: '100%',
  minHeight: 72,
  alignItems: 'center',
  borderRadius: cardRadius,
  backgroundColor: palette.white,
  boxShadow: `2px 0 5px ${color.shadow}`,
};
