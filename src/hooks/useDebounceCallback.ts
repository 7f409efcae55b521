import { useRef } from 'react';

/** Of several calls in quick succession only the last one counts, a moment later. */
export function useDebounceCallback<Args extends unknown[]>(
  callback: (...args: Args) => void,
  milliseconds: number,
) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  return (...args: Args) => {
    clearTimeout(timer.current);
    timer.current = setTimeout(() => callback(...args), milliseconds);
  };
}
