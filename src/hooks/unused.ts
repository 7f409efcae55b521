// No screen uses these yet.
import { useEffect, useRef, useState } from 'react';

/** A flag that `startDelay` turns on for a given time. */
export function useDelaying(initial = false) {
  const [isDelaying, setIsDelaying] = useState(initial);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  function startDelay(milliseconds = 2200) {
    clearTimeout(timer.current);
    setIsDelaying(true);
    timer.current = setTimeout(() => setIsDelaying(false), milliseconds);
  }
  return { isDelaying, startDelay };
}

/** What the value was before it last changed. */
export function usePrevious<Value>(value: Value) {
  const [seen, setSeen] = useState<{ current: Value; previous?: Value }>({ current: value });
  if (!Object.is(value, seen.current)) setSeen({ current: value, previous: seen.current });
  return seen.previous;
}
