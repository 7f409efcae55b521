import { useEffect, useEffectEvent } from 'react';
import { userChannelListeners } from '#/store/realtime/userChannels';

/** Calls `refetch` when the realtime connection is back: the events in the gap are lost. */
export function useReconnect(refetch: () => void) {
  const handleReconnect = useEffectEvent(refetch);

  useEffect(() => {
    const listener = { onReconnect: () => handleReconnect() };
    userChannelListeners.add(listener);
    return () => {
      userChannelListeners.delete(listener);
    };
  }, []);
}
