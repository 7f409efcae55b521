import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { inBackground } from '#/store/background';
import { userChannelListeners } from '#/store/realtime/userChannels';

/**
 * While the page is focused, calls `refetch` when someone has written in one of her conversations,
 * and when the realtime connection is back, since the events in the gap are lost.
 */
export function useConversationUpdates(refetch: () => void) {
  const isFocused = useIsFocused();
  const handleUpdate = useEffectEvent(() => inBackground(refetch));

  useEffect(() => {
    if (!isFocused) return;
    const listener = { onMessage: () => handleUpdate(), onReconnect: () => handleUpdate() };
    userChannelListeners.add(listener);
    return () => {
      userChannelListeners.delete(listener);
    };
  }, [isFocused]);
}
