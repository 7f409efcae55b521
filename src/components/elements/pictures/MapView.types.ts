import type { StyleProp, ViewStyle } from 'react-native';

export type MapPoint = { latitude: number; longitude: number };
export type MapRegion = MapPoint & { latitudeDelta: number; longitudeDelta: number };

export type MapViewProps = {
  /** The map's name for screen readers. */
  label: string;
  /** What the map shows first; it moves when this changes. */
  region?: MapRegion;
  markers?: readonly (MapPoint & { title: string })[];
  /** The corners of a shaded area. */
  polygon?: readonly MapPoint[];
  /** Neither zooms nor pans. */
  isStatic?: boolean;
  /** The map is a square unless this gives it another size. */
  style?: StyleProp<ViewStyle>;
};

export const POLYGON = { stroke: '#000', strokeWidth: 2, fill: 'rgba(211, 206, 239,0.5)' };
