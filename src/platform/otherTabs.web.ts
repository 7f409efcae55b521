/** Calls back when another tab removes a stored value. */
export function onRemovedInOtherTab(storageKey: string, listener: () => void) {
  const subscription = new AbortController();
  const handleChange = ({ key, newValue }: StorageEvent) => {
    if (newValue === null && (key === storageKey || key === null)) listener();
  };
  addEventListener('storage', handleChange, { signal: subscription.signal });
  return () => subscription.abort();
}
