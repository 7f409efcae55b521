import type { PropsWithChildren } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { useOpenAnimation } from '../overlays/useOpenAnimation';

const SLIDE_MS = 500;

type SlidingPaneProps = PropsWithChildren<{ isSelected: boolean; side: -1 | 1 }>;

/** Slides out to its side when it is not selected, and keeps its children mounted. */
export function SlidingPane({ isSelected, side, children }: SlidingPaneProps) {
  const { width } = useWindowDimensions();
  const { progress, isMounted: isShown } = useOpenAnimation(isSelected, undefined, SLIDE_MS);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [side * width, 0] });

  return (
    <Animated.View
      aria-hidden={!isSelected}
      style={[
        StyleSheet.absoluteFill,
        { opacity: progress, transform: [{ translateX }] },
        !isShown && styles.hidden,
      ]}
    >
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ hidden: { display: 'none' } });
