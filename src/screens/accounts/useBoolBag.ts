import { useState } from 'react';

/** A set of named boolean states, such as a screen's checkboxes. */
export function useBoolBag<Name extends string>(initial: Partial<Record<Name, boolean>> = {}) {
  const [boolBag, setBag] = useState(initial);

  return {
    boolBag,
    toggleBoolBag: (name: Name) => setBag((bag) => ({ ...bag, [name]: !bag[name] })),
    setBoolBag: (patch: Partial<Record<Name, boolean>>) => setBag((bag) => ({ ...bag, ...patch })),
  };
}
