import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Calls back whenever the app returns to the foreground while the component is mounted. */
export function useAppForeground(onReturn: () => void) {
  const handleReturn = useEffectEvent(onReturn);

  useEffect(() => {
    let last = AppState.currentState;
    const subscription = AppState.addEventListener('change', (state) => {
      if (state === 'active' && last !== 'active') handleReturn();
      last = state;
    });
    return () => subscription.remove();
  }, []);
}
