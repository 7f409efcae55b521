import { useRef, useState } from 'react';

/** Faster actions show no spinner. */
const SPINNER_DELAY_MS = 200;

/** Runs an async action and ignores repeated presses; `isBusy` turns true if it is slow. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);
  const isRunning = useRef(false);

  async function run(action: () => Promise<unknown>) {
    if (isRunning.current) return;
    isRunning.current = true;
    const timer = setTimeout(() => setIsBusy(true), SPINNER_DELAY_MS);
    await action().finally(() => {
      clearTimeout(timer);
      isRunning.current = false;
      setIsBusy(false);
    });
  }
  return { isBusy, run };
}
