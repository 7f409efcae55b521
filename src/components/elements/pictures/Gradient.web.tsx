import { View } from 'react-native';
import type { GradientProps } from './Gradient.types';

/** Plain CSS; `LinearGradient` would measure itself and render again to find its angle. */
export function Gradient({ colors, locations, style, ...props }: GradientProps) {
  const stops = colors.map((color, index) => {
    const location = locations?.[index];
    return location === undefined ? color : `${color} ${location * 100}%`;
  });
  return (
    <View {...props} style={[style, { backgroundImage: `linear-gradient(${stops.join()})` }]} />
  );
}
