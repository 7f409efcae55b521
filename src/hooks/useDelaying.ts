import { useEffect, useState } from 'react';

/** True for a while after `startDelay`. */
export function useDelaying(initial = false) {
  const [delay, setDelay] = useState({ isDelaying: initial, milliseconds: 0 });

  useEffect(() => {
    if (!delay.milliseconds) return;
    const timer = setTimeout(
      () => setDelay({ isDelaying: false, milliseconds: 0 }),
      delay.milliseconds,
    );
    return () => clearTimeout(timer);
  }, [delay]);

  return {
    isDelaying: delay.isDelaying,
    startDelay: (milliseconds = 2_200) => setDelay({ isDelaying: true, milliseconds }),
  };
}
