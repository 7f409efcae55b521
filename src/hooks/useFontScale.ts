import { useWindowDimensions } from 'react-native';

/** How much larger than usual she reads, for what grows with its letters: up to `most`, and never less than 1. */
export function useFontScale(most: number) {
  const { fontScale } = useWindowDimensions();
  return Math.max(1, Math.min(fontScale, most));
}
