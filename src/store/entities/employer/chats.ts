import { createSelector } from '@reduxjs/toolkit';
import type { ChatMessage, Conversation, NewMessage } from '#/records/doctorChats';
import {
  getConversations,
  updateOneConversation,
} from '#/store/entities/doctorChats/conversations';
import { addMessage, getMessages, readMessage } from '#/store/entities/doctorChats/messages';
import { requestOK } from '#/store/results';
import { ThunkApi } from '#/store/ThunkApi';

const api = new ThunkApi('message');

const showInInbox = ({ conversationId, message, createdAt }: ChatMessage, isRead: boolean) =>
  updateOneConversation({ conversationId, message: { text: message }, createdAt, isRead });

/** Sends an employee's message, which costs no credit, and returns it. */
export const addMessageNFWMisc = api.misc<{ data: NewMessage }, ChatMessage>(
  'addMessageNFW',
  async ({ args, dispatch, fail }) => {
    const result = await dispatch(addMessage(args));
    if (!requestOK(result, addMessage)) return fail();
    dispatch(showInInbox(result.payload, false));
    return result.payload;
  },
);

/** Marks a conversation as read up to this message. */
export const readMessageMisc = api.misc<{ message: ChatMessage }, void>(
  'readMessageMisc',
  async ({ args: { message }, dispatch, getState, fail }) => {
    const result = await dispatch(readMessage({ messageId: message.id }));
    if (!requestOK(result, readMessage)) return fail();
    // A message that arrived meanwhile keeps the conversation unread.
    const [newest] = getMessages(getState(), message.conversationId).messages;
    if (newest?.id === message.id) dispatch(showInInbox(message, true));
  },
);

const timeOf = ({ updatedTime }: Conversation) =>
  updatedTime ? Date.parse(updatedTime) : Number.MAX_SAFE_INTEGER;

/** Sorted on the device, so that a live message moves its conversation to the top. */
export const getListConversationsNFW = createSelector([getConversations], ({ data }) =>
  [...data].sort((a, b) => timeOf(b) - timeOf(a)),
);
