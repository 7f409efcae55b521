import { useState } from 'react';

/** State that follows `controlled` when given, and is local otherwise. */
export function useControlState<Value>(initial: Value, controlled?: Value) {
  const [value, setValue] = useState(controlled ?? initial);
  const [lastControlled, setLastControlled] = useState(controlled);

  if (controlled !== lastControlled) {
    setLastControlled(controlled);
    if (controlled !== undefined) setValue(controlled);
  }
  return [value, setValue, controlled === undefined] as const;
}
