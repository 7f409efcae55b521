import { useEffect, useEffectEvent } from 'react';
import { AppState } from 'react-native';

/** Runs whenever the app comes back to the front, for as long as its screen is there. */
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
