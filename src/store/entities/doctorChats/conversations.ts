import { createSelector, type PayloadAction } from '@reduxjs/toolkit';
import { ChatType } from '#/constants/doctorChat';
import type { Conversation, NewMessage } from '#/records/doctorChats';
import { createFamily } from '#/store/createFamily';
import { DOCTOR_CHATS_ENDPOINT } from '#/store/endpoints';
import { userChannelListeners } from '#/store/realtime/userChannels';
import { createSchema } from '#/store/schema';
import { addIdsToSources, upsertManyMutably } from '#/store/sources';
import { type PageArgs, ThunkApi } from '#/store/ThunkApi';
import { nextPageOf } from './nextPageOf';

const RECENT_COUNT = 2;

const schema = createSchema<Conversation>('conversations');
const api = new ThunkApi('conversation', schema);

type ListArgs = PageArgs & { q?: string; orderBy?: 'updatedTime' };

export const fetchConversations = api.fetch<ListArgs>(DOCTOR_CHATS_ENDPOINT.CONVERSATIONS, '', {
  fixedParams: { source: 'CONVERSATION' },
});
export const fetchRecentConversations = api.fetch(DOCTOR_CHATS_ENDPOINT.CONVERSATIONS, 'recent', {
  fixedParams: { source: 'RECENT', page: 1, limit: RECENT_COUNT },
});
export const fetchDetailConversation = api.fetchOne<{ conversationId: number }>(
  DOCTOR_CHATS_ENDPOINT.CONVERSATION,
  'detail',
  { field: ({ conversationId }) => `detail/${conversationId}` },
);
/** Begins her conversation with support, if there is none yet. */
export const openSupportConversation = api.post<object>(DOCTOR_CHATS_ENDPOINT.SUPPORT, 'support');

/** Sent only by `addConversationMisc`. */
export const addConversation = api.post<{ data: NewMessage }>(DOCTOR_CHATS_ENDPOINT.MESSAGES);

type LatestMessage = {
  conversationId: number;
  message: { text: string };
  createdAt: string;
  isRead?: boolean;
};

const conversations = createFamily({
  key: 'conversations',
  schema,
  sources: ['CONVERSATION', 'RECENT'],
  storedFrom: [
    fetchConversations,
    fetchRecentConversations,
    fetchDetailConversation,
    addConversation,
    openSupportConversation,
  ],
  merge: upsertManyMutably,
  reducers: {
    updateOneConversation({ entities }, { payload }: PayloadAction<LatestMessage>) {
      const { conversationId: id, message, createdAt, isRead = false } = payload;
      entities[id] = { ...entities[id], id, isRead, snippet: message.text, updatedTime: createdAt };
    },
  },
  extraReducers(builder) {
    builder.addCase(addConversation.fulfilled, (state, { payload }) => {
      addIdsToSources(state, payload.normalized.result, 'CONVERSATION');
    });
  },
});

export const { updateOneConversation } = conversations.actions;
export const selectConversationById = conversations.selectById;
export const getRecentConversations = conversations.lists.RECENT;

export const getConversations = createSelector([conversations.lists.CONVERSATION], (list) => ({
  ...list,
  paginator: { nextPage: nextPageOf(list.paginator) },
}));

export const getSupportConversationId = createSelector(
  [conversations.selectors.selectAll],
  (all) => all.find(({ type }) => type === ChatType.SUPPORT)?.id,
);

export const get2RecentConversations = createSelector([getRecentConversations], ({ data }) =>
  data.slice(0, RECENT_COUNT),
);

userChannelListeners.add({
  onMessage(dispatch, message) {
    const { conversationId, fromUser } = message;
    dispatch(updateOneConversation(message));
    dispatch((_, getState) => {
      const doctor = selectConversationById(getState(), conversationId)?.doctor;
      // Someone new may have become its doctor, whose title the event doesn't have.
      if (doctor?.name !== fromUser.name) dispatch(fetchDetailConversation({ conversationId }));
    });
  },
});
