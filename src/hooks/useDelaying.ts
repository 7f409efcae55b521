import { useEffect, useRef, useState } from 'react';

/** A flag that `startDelay` turns on for a given time. @public */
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
