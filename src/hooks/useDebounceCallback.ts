import { useEffect, useRef } from 'react';

/** Debounces a callback; a pending call is cancelled on unmount. */
export function useDebounceCallback<Args extends unknown[]>(
  callback: (...args: Args) => void,
  milliseconds: number,
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (...args: Args) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => callback(...args), milliseconds);
  };
}
