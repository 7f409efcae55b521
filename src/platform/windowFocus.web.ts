/**
 * Calls back when she returns from another window that has left this one in view. `useAppForeground`
 * reports the return to a hidden tab, which gets the focus too.
 */
export function onWindowFocus(listener: () => void) {
  const subscription = new AbortController();
  const { signal } = subscription;
  let wasHidden = false;
  const noteHidden = () => {
    wasHidden ||= document.hidden;
  };
  const handleFocus = () => {
    if (!wasHidden) listener();
    wasHidden = false;
  };
  document.addEventListener('visibilitychange', noteHidden, { signal });
  window.addEventListener('focus', handleFocus, { signal });
  return () => subscription.abort();
}
