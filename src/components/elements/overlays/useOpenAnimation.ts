import { useEffect, useEffectEvent, useState } from 'react';
import { Animated } from 'react-native';
import { animateTo } from '#/platform/motion';

/** Open/close animation from 0 to 1; stays mounted until it has closed. */
export function useOpenAnimation(isOpen: boolean, onClosed?: () => void, duration?: number) {
  const [progress] = useState(() => new Animated.Value(0));
  const [isMounted, setIsMounted] = useState(isOpen);
  if (isOpen && !isMounted) setIsMounted(true);

  const unmount = useEffectEvent(() => {
    if (!isMounted) return;
    setIsMounted(false);
    onClosed?.();
  });

  useEffect(() => {
    const animation = animateTo(progress, isOpen ? 1 : 0, { duration });
    animation.start(({ finished }) => {
      if (finished && !isOpen) unmount();
    });
    return () => animation.stop();
  }, [isOpen, progress, duration]);

  return { progress, isMounted };
}
