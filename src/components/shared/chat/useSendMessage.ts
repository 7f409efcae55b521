import { nanoid } from '@reduxjs/toolkit';
import { useRef } from 'react';
import { useAppDispatch } from '#/store';
import type { addMessageMisc } from '#/store/entities/doctorChats/messages';
import type { NewMessage } from '#/store/entities/doctorChats/types';
import { requestOK } from '#/store/results';

export type SendFlow = typeof addMessageMisc;

/**
 * Returns a function that resolves to the sent message, or to undefined if the send failed.
 * A failed send may have reached the server, so the same message goes out under the same key again.
 */
export function useSendMessage(sendFlow: SendFlow) {
  const dispatch = useAppDispatch();
  const unconfirmed = useRef<{ content: string; clientKey: string }>(undefined);

  return async (body: NewMessage) => {
    const content = `${body.conversationId}/${body.message.text}`;
    const earlier = unconfirmed.current;
    const clientKey = earlier?.content === content ? earlier.clientKey : nanoid();
    unconfirmed.current = { content, clientKey };
    const result = await dispatch(sendFlow({ data: { ...body, clientKey } }));
    if (!requestOK(result, sendFlow)) return undefined;
    unconfirmed.current = undefined;
    return result.payload;
  };
}
