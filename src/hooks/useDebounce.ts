import { useEffect, useState } from 'react';

/** Returns the value once it has been unchanged for the given time. */
export function useDebounce<Value>(value: Value, milliseconds: number) {
  const [settled, setSettled] = useState(value);

  useEffect(() => {
    const timer = setTimeout(() => setSettled(value), milliseconds);
    return () => clearTimeout(timer);
  }, [value, milliseconds]);

  return settled;
}
