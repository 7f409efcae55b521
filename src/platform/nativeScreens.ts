import { Keyboard } from 'react-native';
import { createObservable } from '#/utils/observable';
import { isIos } from './device';

/** How many native screens may be open. */
export const nativeScreens = createObservable(0);

/**
 * Wraps a call that can open a native screen, such as a bank's confirmation. iOS shows those below
 * the windows of open layers, which therefore hide until the call has ended.
 */
export async function withNativeScreen<Result>(show: () => Promise<Result>) {
  if (!isIos) return show();
  Keyboard.dismiss();
  nativeScreens.set(nativeScreens.get() + 1);
  try {
    return await show();
  } finally {
    nativeScreens.set(nativeScreens.get() - 1);
  }
}
