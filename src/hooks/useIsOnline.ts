import { useEffect, useState } from 'react';
import { network } from '#/platform/network';
import type { NetworkState } from '#/platform/network.types';

const isUsable = ({ isConnected, isInternetReachable }: NetworkState) =>
  Boolean(isConnected && isInternetReachable);

/** Unknown until the first report. A lost connection counts, a mere loss of the internet behind it doesn't. */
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
