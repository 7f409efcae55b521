import { useState } from 'react';

/** A value that its owner may set from outside; while she doesn't, the component keeps its own. */
export function useControlState<Value>(initial: Value, controlled?: Value) {
  const [value, setValue] = useState(controlled ?? initial);
  const [followed, setFollowed] = useState(controlled);

  if (controlled !== followed) {
    setFollowed(controlled);
    if (controlled !== undefined) setValue(controlled);
  }
  return [value, setValue, controlled === undefined] as const;
}
