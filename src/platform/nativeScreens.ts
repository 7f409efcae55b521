import { Keyboard } from 'react-native';
import { isIos } from './device';

let openCount = 0;
const listeners = new Set<() => void>();

function change(difference: number) {
  openCount += difference;
  for (const listener of listeners) listener();
}

/**
 * Wraps a call that can open a native screen, such as a bank's confirmation. iOS shows those below
 * the windows of open layers, which therefore hide until the call has ended.
 */
export async function withNativeScreen<Result>(show: () => Promise<Result>) {
  if (!isIos) return show();
  Keyboard.dismiss();
  change(1);
  try {
    return await show();
  } finally {
    change(-1);
  }
}

/** Whether a native screen may be open, as an external store for `useSyncExternalStore`. */
export const nativeScreens = {
  isOpen: () => openCount > 0,
  subscribe(listener: () => void) {
    listeners.add(listener);
    return () => {
      listeners.delete(listener);
    };
  },
};
