import { useLayoutEffect, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';
import type { SlidingViewProps } from './SlidingView.types';

/** Sets the transform directly, since React is busy rendering the content and would delay it. */
export function SlidingView({ progress, distance, drag, ...props }: SlidingViewProps) {
  const view = useRef<ViewInstance>(null);
  const position = useRef({ progress: 0, drag: 0 });

  useLayoutEffect(() => {
    const move = (change: Partial<typeof position.current>) => {
      Object.assign(position.current, change);
      const y = (1 - position.current.progress) * distance + position.current.drag;
      const element: unknown = view.current;
      if (element instanceof HTMLElement) element.style.transform = `translateY(${y}px)`;
    };
    move({});
    const progressListener = progress.addListener(({ value }) => move({ progress: value }));
    const dragListener = drag.addListener(({ value }) => move({ drag: value }));
    return () => {
      progress.removeListener(progressListener);
      drag.removeListener(dragListener);
    };
  }, [progress, distance, drag]);

  return <View ref={view} {...props} />;
}
