import { useSyncExternalStore } from 'react';
import { AppState } from 'react-native';

const MINUTE_MS = 60_000;

function followTime(onChange: () => void) {
  const timer = setInterval(onChange, MINUTE_MS);
  // The timer may stand still while the app is in the background.
  const subscription = AppState.addEventListener('change', onChange);
  return () => {
    clearInterval(timer);
    subscription.remove();
  };
}

/** What `read` returns at the present time, such as a greeting: a page can stay open for days. */
export const useNow = <Value extends string | boolean | undefined>(read: () => Value) =>
  useSyncExternalStore(followTime, read);
