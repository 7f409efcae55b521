import { useEffect, useState } from 'react';

/** True while a wait has lasted for the given time, so that a fast response shows no spinner. */
export function useIsSlow(isWaiting: boolean, milliseconds: number) {
  const [isSlow, setIsSlow] = useState(false);

  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setIsSlow(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setIsSlow(false);
    };
  }, [isWaiting, milliseconds]);

  return isSlow && isWaiting;
}
