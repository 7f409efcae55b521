import { StyleSheet, View } from 'react-native';
import { cardRadius, color, palette } from '#/constants/theme';
import { Circle, G, Path, Svg } from '#/platform/svg';
import { type MapPoint, type MapRegion, type MapViewProps, POLYGON } from '../MapView.types';
import { useAnimatedRegion } from './useAnimatedRegion';

const SIZE = 300;
const STREETS = 'M0 70L300 40M0 165L300 140M0 255L300 240M55 0L80 300M150 0L165 300M240 0L255 300';
const PARK = 'M175 50l55-5l4 85l-55 5z';
const RIVER = 'M0 215c60-25 90 20 150 0s100 0 150-30';
const PIN = 'M0 0c-5-8-11-13-11-20a11 11 0 1 1 22 0c0 7-6 12-11 20z';

const project = ({ latitude, longitude }: MapPoint, region: MapRegion) => [
  SIZE * (0.5 + (longitude - region.longitude) / region.longitudeDelta),
  SIZE * (0.5 - (latitude - region.latitude) / region.latitudeDelta),
];

/** A schematic map that needs no map service: the streets are decoration, the markers are to scale. */
export function MapDrawing({ label, markers = [], polygon = [], style, ...props }: MapViewProps) {
  const region = useAnimatedRegion(props.region);
  return (
    <View role="img" aria-label={label} style={[styles.frame, style]}>
      <Svg
        width="100%"
        height="100%"
        viewBox={`0 0 ${SIZE} ${SIZE}`}
        preserveAspectRatio="xMidYMid slice"
      >
        <Path d={PARK} fill={color.selectedLabel} opacity={0.4} />
        <Path d={RIVER} fill="none" stroke={palette.fadedBgMention} strokeWidth={16} />
        <Path d={STREETS} fill="none" stroke={palette.white} strokeWidth={8} />
        {region && polygon.length > 0 && (
          <Path d={`M${polygon.map((point) => project(point, region)).join('L')}z`} {...POLYGON} />
        )}
        {region &&
          markers.map((marker) => (
            <G key={marker.title} transform={`translate(${project(marker, region)})`}>
              <Path d={PIN} fill={palette.period} />
              <Circle cy={-20} r={4} fill={palette.white} />
            </G>
          ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: {
    aspectRatio: 1,
    borderRadius: cardRadius,
    overflow: 'hidden',
    backgroundColor: palette.cream,
  },
});
