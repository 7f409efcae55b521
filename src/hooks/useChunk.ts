import { useEffect, useState } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import { report } from '#/store/report';

/** Loads an optional module once it is needed. If that fails, the screen carries on without it. */
export function useChunk<Code extends object>(load: () => Promise<Code>, isNeeded: boolean) {
  const [code, setCode] = useState<Code>();
  useEffect(() => {
    if (isNeeded) loadChunk(load).then(setCode, report);
  }, [load, isNeeded]);
  return isNeeded ? code : undefined;
}
