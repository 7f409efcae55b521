import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { glide } from '#/platform/motion';

/** The way of something that opens and closes: from 0 to 1 and back; it is drawn until it is fully closed. */
export function useOpening(isOpen: boolean, onClosed?: () => void, duration?: number) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isDrawn, setIsDrawn] = useState(isOpen);
  if (isOpen && !isDrawn) setIsDrawn(true);

  const leave = useEffectEvent(() => {
    if (!isDrawn) return;
    setIsDrawn(false);
    onClosed?.();
  });

  useEffect(() => {
    const way = glide(progress, isOpen ? 1 : 0, { duration });
    way.start(({ finished }) => {
      if (finished && !isOpen) leave();
    });
    return () => way.stop();
  }, [isOpen, progress, duration]);

  return { progress, isDrawn };
}
