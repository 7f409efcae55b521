import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import { isMotionReduced } from '#/platform/motion';
import { FADE_MS, FADE_OFFSETS, type FadeInProps } from './FadeIn.types';

const EASE_OUT_CUBIC = 'cubic-bezier(0.33, 1, 0.68, 1)';

/** The browser runs the animation; `Animated` would render in every frame. */
export function FadeIn({
  delay = 0,
  duration = FADE_MS,
  from = 'below',
  style,
  children,
}: FadeInProps) {
  const view = useRef<ViewInstance>(null);
  const start = useEffectEvent(() => {
    const element: unknown = view.current;
    if (!(element instanceof HTMLElement) || isMotionReduced()) return;
    const { x, y, scale } = FADE_OFFSETS[from];
    element.animate(
      [{ offset: 0, opacity: 0, transform: `translate(${x}px, ${y}px) scale(${scale})` }],
      {
        delay,
        duration,
        easing: EASE_OUT_CUBIC,
        fill: 'backwards',
      },
    );
  });
  useLayoutEffect(() => start(), []);

  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
