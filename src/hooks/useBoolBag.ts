import { useState } from 'react';

/** Check boxes and other switches of a screen, by name. */
export function useBoolBag<Name extends string>(initial: Partial<Record<Name, boolean>> = {}) {
  const [boolBag, setBag] = useState(initial);

  return {
    boolBag,
    toggleBoolBag: (name: Name) => setBag((bag) => ({ ...bag, [name]: !bag[name] })),
    setBoolBag: (patch: Partial<Record<Name, boolean>>) => setBag((bag) => ({ ...bag, ...patch })),
  };
}
