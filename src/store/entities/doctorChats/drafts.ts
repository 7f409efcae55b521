import { createDrafts } from '#/store/createDrafts';
import { isRefusal, requestOK } from '#/store/results';
import type { RootState } from '#/store/state';
import { type AppThunk, ThunkApi } from '#/store/ThunkApi';
import { notify } from '#/store/ui';
import {
  fetchRecentConversations,
  get2RecentConversations,
  selectConversationById,
} from './conversations';
import {
  addMessage,
  type addMessageMisc,
  fetchMissedMessages,
  getMessages,
  isOwnMessage,
} from './messages';
import type { ChatMessage, NewMessage } from './types';

const ARRIVED =
  'Your earlier message has arrived after all. The new text is still here, in case you want to send it too.';

/** `since` is the time of the latest message before it, by the server's clock. */
type UnansweredMessage = Pick<NewMessage, 'conversationId'> & { text: string; since: string };

export type Draft = {
  text: string;
  isSending?: boolean;
  /** Where the latest message went, which for a new conversation is known only afterwards. */
  sentTo?: number;
  /** Its response was lost, so the server may have it or not. */
  unanswered?: UnansweredMessage;
};

export const NO_DRAFT: Draft = { text: '' };

/** By conversation. */
export const messageDrafts = createDrafts<Draft>('messageDrafts');

const getLatestTime = (state: RootState, conversationId: number | null) =>
  conversationId
    ? (getMessages(state, conversationId).messages[0]?.createdAt ??
      selectConversationById(state, conversationId)?.updatedTime)
    : get2RecentConversations(state)[0]?.updatedTime;

const findUnanswered = new ThunkApi('message').misc<UnansweredMessage, ChatMessage | undefined>(
  'findUnanswered',
  async ({ args: { conversationId, text, since }, dispatch, getState, fail }) => {
    if (!conversationId) {
      const recent = await dispatch(fetchRecentConversations());
      if (!requestOK(recent, fetchRecentConversations)) return fail();
    }
    const ids = conversationId
      ? [conversationId]
      : get2RecentConversations(getState()).map(({ id }) => id);
    for (const id of ids) {
      const latest = await dispatch(fetchMissedMessages({ conversationId: id }));
      if (!requestOK(latest, fetchMissedMessages)) return fail();
    }
    return ids
      .flatMap((id) => getMessages(getState(), id).messages)
      .find(
        (message) =>
          message.message === text &&
          message.createdAt > since &&
          isOwnMessage(getState(), message),
      );
  },
);

/**
 * Sends a message from a conversation's composer. After a lost response it first finds out whether
 * that message has arrived, and then returns it instead of sending another one.
 */
export const sendDraft =
  (
    key: string,
    data: NewMessage,
    sendFlow: typeof addMessageMisc,
  ): AppThunk<Promise<ChatMessage | undefined>> =>
  async (dispatch, getState) => {
    const { conversationId, message } = data;
    const { text: typed = '', isSending, unanswered } = messageDrafts.get(getState(), key).values;
    if (isSending) return undefined;
    const change = (changes: Partial<Draft>) => dispatch(messageDrafts.change(key, changes));
    const endSending = ({ conversationId: sentTo }: ChatMessage) =>
      change({
        ...(typed.trim() === message.text && { text: '' }),
        isSending: false,
        sentTo,
        unanswered: undefined,
      });

    change({ isSending: true });
    const search = unanswered && (await dispatch(findUnanswered(unanswered)));
    if (search && !requestOK(search, findUnanswered)) {
      change({ isSending: false });
      return undefined;
    }
    if (search?.payload) {
      const arrived = search.payload;
      endSending(arrived);
      if (arrived.message !== message.text) {
        dispatch(messageDrafts.change(String(arrived.conversationId), { text: typed }));
        dispatch(notify({ message: ARRIVED, type: 'info' }));
      }
      return arrived;
    }

    const since = getLatestTime(getState(), conversationId) ?? '';
    const result = await dispatch(sendFlow({ data }));
    if (requestOK(result, sendFlow)) {
      endSending(result.payload);
      return result.payload;
    }
    const isRefused = isRefusal(getState().ui.requests[addMessage.typePrefix]);
    change({
      isSending: false,
      unanswered: isRefused ? undefined : { conversationId, text: message.text, since },
    });
    return undefined;
  };
