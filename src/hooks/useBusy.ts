import { useRef, useState } from 'react';
import { useAppSelector } from '#/store';
import { isLoading } from '#/store/isLoading';

/** Faster actions show no spinner. */
const SPINNER_DELAY_MS = 200;

/**
 * Runs an async action and ignores repeated presses; `isBusy` turns true if it is slow. It is also
 * true while `requests` run that she began before she left this form and opened it again.
 */
export function useBusy(...requests: { typePrefix: string }[]) {
  const isSending = useAppSelector((state) => isLoading(state, ...requests));
  const [wasSending] = useState(isSending);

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
  return { isBusy: isBusy || (wasSending && isSending), run };
}
