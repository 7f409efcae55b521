import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { ConversationState } from '#/components/shared/chat/useThread';
import { useAppDispatch } from '#/store';
import { inBackground } from '#/store/background';
import { readMessageMisc } from '#/store/entities/employer/chats';

/** Marks the conversation as read whenever it is on screen and it, or its newest message, is not. */
export function useReadMarking({ conversation, messages: [newest] }: ConversationState) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isUnread = conversation !== undefined && !(conversation.isRead && newest?.isRead);
  const unreadId = isFocused && isUnread ? newest?.id : undefined;

  const markRead = useEffectEvent(
    () => newest && inBackground(() => dispatch(readMessageMisc({ message: newest }))),
  );
  useEffect(() => {
    if (unreadId !== undefined) markRead();
  }, [unreadId]);
}
