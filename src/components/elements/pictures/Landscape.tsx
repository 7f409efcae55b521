import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { loadChunk } from '#/platform/loadChunk';
import { useAfterPaint } from '#/platform/scheduling';
import type { LandscapeOptions, LandscapeTone } from './landscape/shapes';

let isLoaded = false;

const Drawing = lazy<ComponentType<LandscapeOptions>>(async () => {
  try {
    const { LandscapeDrawing } = await loadChunk(() => import('./landscape/LandscapeDrawing'));
    isLoaded = true;
    return { default: LandscapeDrawing };
  } catch {
    // Offline, the page has no landscape.
    return { default: () => null };
  }
});

type LandscapeProps = {
  tone?: LandscapeTone;
  height?: number;
  /** The window's by default. */
  width?: number;
  /** More ground below, behind what stands at the foot. */
  depth?: number;
};

/**
 * Hills and leaves at the foot of their container, behind its content. Until their code has loaded,
 * they are drawn after it.
 */
export function Landscape({ tone, height = 300, width, depth = 0 }: LandscapeProps) {
  const window = useWindowDimensions();
  const isPainted = useAfterPaint();
  return (
    <View aria-hidden style={[styles.place, { height: height + depth }]}>
      {(isLoaded || isPainted) && (
        <Suspense>
          <Drawing tone={tone} width={width ?? window.width} height={height} depth={depth} />
        </Suspense>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    left: 0,
    overflow: 'hidden',
    pointerEvents: 'none',
  },
});
