/*
 * Moves a view vertically by writing the transform to its DOM element whenever one of two animated
 * values changes.
 */
import { useLayoutEffect, useRef } from 'react';
import { View } from 'react-native';
import type { SlidingViewProps } from './SlidingView.types';

/** Slides up to its place without React, which is busy drawing what stands in it and would hold it up. */
export function SlidingView({ progress, distance, drag, ...props }: SlidingViewProps) {
  const view = useRef<View>(null);
  // Each listener reports one value only, so the latest of both are kept here to be added up.
  const place = useRef({ progress: 0, drag: 0 });

  useLayoutEffect(() => {
    const move = (change: Partial<typeof place.current>) => {
      Object.assign(place.current, change);
      // With distance 400, progress 0.75 and drag 20 this gives 0.25 * 400 + 20 = 120 pixels below
      // its place.
      const y = (1 - place.current.progress) * distance + place.current.drag;
      const element: unknown = view.current;
      if (element instanceof HTMLElement) element.style.transform = `translateY(${y}px)`;
    };
    // Places the view before the first paint, as the listeners speak only on a change.
    move({});
    const way = progress.addListener(({ value }) => move({ progress: value }));
    const pull = drag.addListener(({ value }) => move({ drag: value }));
    return () => {
      progress.removeListener(way);
      drag.removeListener(pull);
    };
  }, [progress, distance, drag]);

  return <View ref={view} {...props} />;
}
