import { useRef, useState } from 'react';

/** What is done sooner needs no sign that it goes on. */
const PATIENCE_MS = 200;

/** Does what a button asks for, once however often she presses it, and tells whether it takes its time. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  async function run(work: () => Promise<unknown>) {
    if (isRunning.current) return;
    isRunning.current = true;
    const sign = setTimeout(() => setIsBusy(true), PATIENCE_MS);
    try {
      await work();
    } finally {
      clearTimeout(sign);
      isRunning.current = false;
      setIsBusy(false);
    }
  }
  return { isBusy, run };
}
