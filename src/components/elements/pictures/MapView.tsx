import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import NativeMap, { Marker, Polygon } from 'react-native-maps';
import { cardRadius } from '#/constants/theme';
import { buildKeys } from '#/platform/buildKeys';
import { isIos } from '#/platform/device';
import { type MapViewProps, POLYGON } from './MapView.types';
import { MapDrawing } from './map/MapDrawing';

function SystemMap({ label, region, markers = [], polygon = [], isStatic, style }: MapViewProps) {
  const map = useRef<NativeMap>(null);
  const { latitude, longitude, latitudeDelta = 0, longitudeDelta = 0 } = region ?? {};

  useEffect(() => {
    if (latitude === undefined || longitude === undefined) return;
    map.current?.animateToRegion({ latitude, longitude, latitudeDelta, longitudeDelta });
  }, [latitude, longitude, latitudeDelta, longitudeDelta]);

  return (
    <View aria-label={label} style={[styles.frame, style]}>
      <NativeMap
        ref={map}
        initialRegion={region}
        zoomEnabled={!isStatic}
        scrollEnabled={!isStatic}
        style={StyleSheet.absoluteFill}
      >
        {markers.map(({ title, ...coordinate }) => (
          <Marker key={title} title={title} coordinate={coordinate} />
        ))}
        {polygon.length > 0 && (
          <Polygon
            coordinates={[...polygon]}
            strokeColor={POLYGON.stroke}
            strokeWidth={POLYGON.strokeWidth}
            fillColor={POLYGON.fill}
          />
        )}
      </NativeMap>
    </View>
  );
}

/** The phone's own map. Android's crashes without an API key, so such a build shows the drawing. */
export const MapView = isIos || buildKeys.ANDROID_MAPS_KEY ? SystemMap : MapDrawing;

const styles = StyleSheet.create({
  frame: { aspectRatio: 1, borderRadius: cardRadius, overflow: 'hidden' },
});
