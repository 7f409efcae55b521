import { useWindowDimensions } from 'react-native';
import { browserFontScale } from '#/platform/textSize';

/** The system's or browser's font scale, clamped between 1 and `max`, for layouts that grow with their text. */
export function useFontScale(max: number) {
  const { fontScale } = useWindowDimensions();
  return Math.max(1, Math.min(fontScale * browserFontScale, max));
}
