import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { animateTo } from '#/platform/motion';
import type { MapRegion } from '../MapView.types';

const MOVE_MS = 400;

function between(from: MapRegion, to: MapRegion, share: number): MapRegion {
  const mix = (key: keyof MapRegion) => from[key] + (to[key] - from[key]) * share;
  return {
    latitude: mix('latitude'),
    longitude: mix('longitude'),
    latitudeDelta: mix('latitudeDelta'),
    longitudeDelta: mix('longitudeDelta'),
  };
}

/** The region to draw while the map moves to `target`. */
export function useAnimatedRegion(target: MapRegion | undefined) {
  const [region, setRegion] = useState(target);
  const targetKey = JSON.stringify(target);

  const moveTo = useEffectEvent((key: string) => {
    if (key === JSON.stringify(region)) return;
    if (!region || !target) return setRegion(target);
    const progress = new Animated.Value(0);
    progress.addListener(({ value }) => setRegion(between(region, target, value)));
    const animation = animateTo(progress, 1, { duration: MOVE_MS });
    animation.start();
    return animation.stop;
  });

  useEffect(() => moveTo(targetKey), [targetKey]);
  return region;
}
