import { useEffect, useState } from 'react';
import { network } from '#/platform/network';

/** Unknown until the first report. A lost connection counts, a mere loss of the internet behind it doesn't. */
export function useIsOnline() {
  const [isOnline, setIsOnline] = useState<boolean>();

  useEffect(
    () =>
      network.subscribe(({ isConnected, isInternetReachable }) => {
        setIsOnline((before) =>
          before === isConnected ? before : Boolean(isConnected && isInternetReachable),
        );
      }),
    [],
  );
  return isOnline;
}
