/** Calls back when she returns from another window, which may have left this one in view. */
export function onWindowFocus(listener: () => void) {
  window.addEventListener('focus', listener);
  return () => window.removeEventListener('focus', listener);
}
