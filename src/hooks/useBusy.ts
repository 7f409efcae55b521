import { useState } from 'react';

/** Tells whether what a button began still goes on. */
export function useBusy() {
  const [isBusy, setIsBusy] = useState(false);

  async function run(work: () => Promise<unknown>) {
    setIsBusy(true);
    await work();
    setIsBusy(false);
  }
  return { isBusy, run };
}
