import { createSlice, original, type PayloadAction } from '@reduxjs/toolkit';
import type { ChatMessage, NewMessage } from '#/records/doctorChats';
import type { ConversationMessageEvent } from '#/records/realtime';
import { inBackground } from '#/store/background';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { getCurrentUser } from '#/store/entities/users/auth';
import { userChannelListeners } from '#/store/realtime/userChannels';
import { registerSlice } from '#/store/registerSlice';
import { requestFailed, requestOK } from '#/store/results';
import { createSchema } from '#/store/schema';
import type { RootState } from '#/store/state';
import { ThunkApi } from '#/store/ThunkApi';
import { fetchRecentConversations } from './conversations';
import { fetchMessageBalance } from './messageBalance';
import { nextPageOf } from './nextPageOf';
import { checkCanStartSurvey } from './survey';

const PAGE_SIZE = 10;

const api = new ThunkApi('message', createSchema<ChatMessage>('messages'));

export const fetchMessages = api.fetch<{ conversationId: number; page: number }>(
  DOCTOR_CHATS_ENDPOINT.CONVERSATION_MESSAGES,
  '',
  {
    fixedParams: { limit: PAGE_SIZE },
    field: ({ conversationId, page }) => `${conversationId}/${page}`,
  },
);

/** The latest messages, added to the loaded ones without replacing them. */
export const fetchMissedMessages = api.fetch<{ conversationId: number }>(
  DOCTOR_CHATS_ENDPOINT.CONVERSATION_MESSAGES,
  'missed',
  { fixedParams: { page: 1, limit: PAGE_SIZE } },
);

export const addMessage = api.post<{ data: NewMessage }, ChatMessage>(
  DOCTOR_CHATS_ENDPOINT.MESSAGES,
  'addMessage',
  { withoutNormalize: true },
);

export const readMessage = api.post<{ messageId: number }, object>(
  `${DOCTOR_CHATS_ENDPOINT.MESSAGES}/:messageId/read`,
  'readMessage',
  { withoutNormalize: true },
);

/** Sends a message that costs a credit, and returns it. */
export const addMessageMisc = api.misc<{ data: NewMessage }, ChatMessage>(
  'addMessage',
  async ({ args, dispatch, fail }) => {
    const result = await dispatch(addMessage(args));
    if (!requestOK(result, addMessage)) {
      // Free messages expire, and one whose response was lost may have been charged.
      if (requestFailed(result, addMessage) && result.payload?.errStatusCode) {
        dispatch(fetchMessageBalance());
      }
      return fail();
    }
    inBackground(() => {
      dispatch(fetchMessageBalance());
      dispatch(checkCanStartSurvey());
      // She may have left for the home, which lists it.
      if (!args.data.conversationId) dispatch(fetchRecentConversations());
    });
    return result.payload;
  },
);

/** The loaded messages of one conversation. */
type Thread = {
  /** Newest first. */
  messages: ChatMessage[];
  /** 0 once the oldest message is loaded; undefined before the first page. */
  nextPage?: number;
};

type Threads = Partial<Record<number, Thread>>;

const NO_MESSAGES: Thread = { messages: [] };

/** Reads around Immer, whose drafts are slow on a long conversation. */
const threadOf = (threads: Threads, id: number) => original(threads)?.[id] ?? NO_MESSAGES;

/** Adds the messages that are not listed yet. */
function withMessages(listed: ChatMessage[], added: ChatMessage[]) {
  const ids = new Set(listed.map(({ id }) => id));
  const unlisted = added.filter(({ id }) => !ids.has(id));
  return unlisted.length > 0 ? [...listed, ...unlisted].sort((a, b) => b.id - a.id) : listed;
}

/** The page with the next older message, or 0. New messages push older ones onto later pages. */
export const getEarlierPage = ({ messages, nextPage }: Thread) =>
  nextPage ? Math.max(nextPage, Math.floor(messages.length / PAGE_SIZE) + 1) : 0;

export const isOwnMessage = (state: RootState, message?: ChatMessage) =>
  String(message?.fromUser?.id) === String(getCurrentUser(state).id);

type EventAction = PayloadAction<ConversationMessageEvent['data']>;

const slice = createSlice({
  name: 'messages',
  initialState: {} as Threads,
  reducers: {
    /** A message has arrived. */
    updateMessages(threads, { payload }: EventAction) {
      const thread = threadOf(threads, payload.conversationId);
      const added = { ...payload, message: payload.message.text };
      const messages = withMessages(thread.messages, [added]);
      if (messages !== thread.messages) threads[payload.conversationId] = { ...thread, messages };
    },
    /** A message was edited; one that is not loaded is left out. */
    updateOneMessage(threads, { payload }: EventAction) {
      const stored = threads[payload.conversationId]?.messages.find(({ id }) => id === payload.id);
      if (stored) Object.assign(stored, payload, { message: payload.message.text });
    },
  },
  extraReducers(builder) {
    builder
      .addCase(fetchMissedMessages.fulfilled, (threads, { payload, meta }) => {
        const { conversationId } = meta.arg;
        const thread = threadOf(threads, conversationId);
        const received = Object.values(payload.normalized.entities.messages ?? {});
        const messages = withMessages(thread.messages, received);
        if (messages !== thread.messages) threads[conversationId] = { ...thread, messages };
      })
      .addCase(fetchMessages.fulfilled, (threads, { payload, meta }) => {
        const { conversationId, page } = meta.arg;
        const thread = threadOf(threads, conversationId);
        const received = Object.values(payload.normalized.entities.messages ?? {});
        // The list was refreshed meanwhile, and this page would leave a gap in it.
        if (page > 1 && page > getEarlierPage(thread)) return;
        // The first page replaces the list, except for what arrived while it was on its way.
        const newestId = Math.max(0, ...received.map(({ id }) => id));
        const kept = page > 1 ? thread.messages : thread.messages.filter(({ id }) => id > newestId);
        threads[conversationId] = {
          messages: withMessages(kept, received),
          nextPage: nextPageOf(payload.paginator),
        };
      })
      .addCase(readMessage.fulfilled, (threads, { meta }) => {
        // Only a conversation's newest message decides whether it needs marking.
        for (const thread of Object.values(threads)) {
          const newest = thread?.messages[0];
          if (newest?.id === meta.arg.messageId) newest.isRead = true;
        }
      })
      .addCase(addMessage.fulfilled, (threads, { payload, meta }) => {
        const { messages, nextPage } = threadOf(threads, payload.conversationId);
        threads[payload.conversationId] = {
          messages: withMessages(messages, [payload]),
          nextPage: meta.arg.data.conversationId === null ? 0 : nextPage,
        };
      });
  },
});

export const { updateMessages, updateOneMessage } = slice.actions;
const selectThreads = registerSlice(slice);

export const getMessages = (state: RootState, conversationId: number | undefined) =>
  (conversationId !== undefined && selectThreads(state)[conversationId]) || NO_MESSAGES;

/** When the latest message of each loaded conversation was written, in milliseconds. */
export const getLatestTimes = (state: RootState) =>
  Object.values(selectThreads(state))
    .flatMap((thread) => thread?.messages[0] ?? [])
    .map(({ createdAt }) => Date.parse(createdAt));

// Covers the moment between a conversation's first page and the subscription to its channel.
userChannelListeners.add({ onMessage: (dispatch, message) => dispatch(updateMessages(message)) });
