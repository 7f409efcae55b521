import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { onWindowFocus } from '#/platform/windowFocus';
import { useAppForeground } from './useAppForeground';

/** Calls back when she returns to the page, from another one or from outside the app. */
export function useReturn(onReturn: () => void) {
  const isFocused = useIsFocused();
  const wasFocused = useRef(isFocused);
  const handleReturn = useEffectEvent(onReturn);

  useEffect(() => {
    if (isFocused && !wasFocused.current) handleReturn();
    wasFocused.current = isFocused;
  }, [isFocused]);

  const returnToApp = () => {
    if (isFocused) onReturn();
  };
  const handleWindowFocus = useEffectEvent(returnToApp);
  useAppForeground(returnToApp);
  useEffect(() => onWindowFocus(() => handleWindowFocus()), []);
}
