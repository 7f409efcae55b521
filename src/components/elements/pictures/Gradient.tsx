import { LinearGradient } from 'expo-linear-gradient';
import type { GradientProps } from './Gradient.types';

export const Gradient = (props: GradientProps) => <LinearGradient {...props} />;
