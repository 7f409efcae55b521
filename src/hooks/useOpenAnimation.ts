import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { animateTo } from '#/platform/motion';

/** The way of something that opens and closes: from 0 to 1 and back; it is drawn until it is fully closed. */
export function useOpenAnimation(isOpen: boolean, onClosed?: () => void, duration?: number) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isMounted, setIsMounted] = useState(isOpen);
  if (isOpen && !isMounted) setIsMounted(true);

  const leave = useEffectEvent(() => {
    if (!isMounted) return;
    setIsMounted(false);
    onClosed?.();
  });

  useEffect(() => {
    const way = animateTo(progress, isOpen ? 1 : 0, { duration });
    way.start(({ finished }) => {
      if (finished && !isOpen) leave();
    });
    return () => way.stop();
  }, [isOpen, progress, duration]);

  return { progress, isMounted };
}
