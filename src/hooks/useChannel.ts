import { useEffect, useEffectEvent } from 'react';
import { loadChunk } from '#/platform/loadChunk';
import type { ConversationMessageEvent, RealtimeEvents } from '#/records/realtime';
import { useAppSelector } from '#/store';
import { getCurrentUser } from '#/store/entities/users/auth';
import { report } from '#/store/report';

type EventName = keyof RealtimeEvents;
type Handlers = { [Event in EventName]?: (payload: RealtimeEvents[Event]) => void };

/** A first subscription that takes longer than this may have missed events too. */
const LATE_MS = 3_000;

const senderOf = (payload: unknown) =>
  (payload as Partial<ConversationMessageEvent> | undefined)?.data?.fromUser?.id;

/**
 * Listens on a realtime channel while the component is mounted and `channel` is set. Messages that
 * the user sent herself are left out. Events are lost while the connection is down, so
 * `onReconnect` should fetch again what they would have changed. `onFirstSubscribed` is for the
 * short gap between a first fetch and the subscription.
 */
export function useChannel(
  channel: string | undefined,
  handlers: Handlers,
  onReconnect?: () => void,
  onFirstSubscribed?: () => void,
) {
  const token = useAppSelector(({ auth }) => auth.token);
  const userId = useAppSelector((state) => getCurrentUser(state).id);

  const handleEvent = useEffectEvent((event: string, payload: unknown) => {
    if (String(senderOf(payload)) === String(userId)) return;
    // Like a response, a payload is trusted to have its wire type.
    handlers[event as EventName]?.(payload as never);
  });
  const handleReconnect = useEffectEvent(() => onReconnect?.());
  const handleFirstSubscribed = useEffectEvent(() => onFirstSubscribed?.());

  useEffect(() => {
    if (!channel || !token) return;
    let isMounted = true;
    let unsubscribe: (() => void) | undefined;
    const startedAt = Date.now();

    const onSubscribed = (isAfterOutage: boolean) => {
      if (isAfterOutage || Date.now() - startedAt > LATE_MS) handleReconnect();
      else handleFirstSubscribed();
    };
    loadConnection()
      .then(({ subscribe }) => {
        if (!isMounted) return;
        unsubscribe = subscribe(token, channel, {
          onEvent: (event, payload) => handleEvent(event, payload),
          onSubscribed,
        });
      })
      .catch((error) => report(error, 'Failed: opening a realtime channel'));

    return () => {
      isMounted = false;
      unsubscribe?.();
    };
  }, [channel, token]);
}

const loadConnection = () => loadChunk(() => import('#/store/realtime/connection'));
