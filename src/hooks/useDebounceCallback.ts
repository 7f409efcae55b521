import { useEffect, useRef } from 'react';

/** Of several calls in quick succession only the last one counts, a moment later; none does once the screen is left. */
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
