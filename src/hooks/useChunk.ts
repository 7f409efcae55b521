import { useEffect, useState } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import { report } from '#/store/report';

/** Loads an optional module once it is needed. `code` is undefined until then, and after a failure. */
export function useChunk<Code>(load: () => Promise<Code>, isNeeded = true) {
  const [code, setCode] = useState<Code>();
  const [attempt, setAttempt] = useState(1);
  const [failedAttempt, setFailedAttempt] = useState<number>();

  useEffect(() => {
    if (!isNeeded) return;
    loadChunk(load).then(setCode, (error) => {
      report(error);
      setFailedAttempt(attempt);
    });
  }, [load, isNeeded, attempt]);

  const hasFailed = failedAttempt === attempt && !code;
  return {
    code: isNeeded ? code : undefined,
    isLoading: isNeeded && !code && !hasFailed,
    hasFailed,
    retry: () => setAttempt(attempt + 1),
  };
}
