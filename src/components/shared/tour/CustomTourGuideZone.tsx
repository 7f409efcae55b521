import { View, type ViewProps } from 'react-native';
import { tourZone } from './zones';

/** A view that a tour step can point at by name. */
export const CustomTourGuideZone = ({ name, ...props }: ViewProps & { name?: string }) => (
  <View {...props} ref={name ? tourZone(name) : undefined} collapsable={false} />
);
