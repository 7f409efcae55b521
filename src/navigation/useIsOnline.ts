import { useEffect, useState } from 'react';
import { network } from '#/platform/network';
import type { NetworkState } from '#/platform/network.types';

const isUsable = ({ isConnected, isInternetReachable }: NetworkState) =>
  Boolean(isConnected && isInternetReachable);

/** Undefined until the first report. Once online, only a disconnection turns it false, not unreachability. */
export function useIsOnline() {
  const [isOnline, setIsOnline] = useState(() => {
    const latest = network.getLatest();
    return latest && isUsable(latest);
  });

  useEffect(
    () =>
      network.subscribe((state) => {
        setIsOnline((before) => (before === state.isConnected ? before : isUsable(state)));
      }),
    [],
  );
  return isOnline;
}
