import type { ChatMessage, NewMessage } from '#/records/doctorChats';
import { createDrafts } from '#/store/createDrafts';
import { isLoading } from '#/store/isLoading';
import { isRefusal, requestOK } from '#/store/results';
import type { RootState } from '#/store/state';
import { type AppThunk, ThunkApi } from '#/store/ThunkApi';
import { notify, takeBackMessage } from '#/store/ui';
import { serverNow } from '#/utils/serverClock';
import { fetchRecentConversations, get2RecentConversations } from './conversations';
import {
  addMessage,
  type addMessageMisc,
  fetchMissedMessages,
  getLatestTimes,
  getMessages,
  isOwnMessage,
} from './messages';

const ARRIVED =
  'Your earlier message has arrived after all. The new text is still here, in case you want to send it too.';

/** The device's clock may be a little fast. */
const MARGIN_MS = 60_000;

/** `since` is a time before it and after any equal one, by the server's clock. */
type UnansweredMessage = Pick<NewMessage, 'conversationId'> & { text: string; since: string };

export type Draft = {
  text: string;
  /** Where the latest message went, which for a new conversation is known only afterwards. */
  sentTo?: number;
  /** Its response was lost, so the server may have it or not. */
  unanswered?: UnansweredMessage;
};

export const NO_DRAFT: Draft = { text: '' };

/** By conversation. */
export const messageDrafts = createDrafts<Draft>('messageDrafts');

const getTimeBefore = (state: RootState) =>
  new Date(Math.max(serverNow().getTime() - MARGIN_MS, ...getLatestTimes(state))).toISOString();

const api = new ThunkApi('message');

const getPossibleIds = (state: RootState, { conversationId }: UnansweredMessage) =>
  conversationId ? [conversationId] : get2RecentConversations(state).map(({ id }) => id);

/** Looks among the loaded messages. */
const findLoaded = (state: RootState, unanswered: UnansweredMessage) =>
  getPossibleIds(state, unanswered)
    .flatMap((id) => getMessages(state, id).messages)
    .find(
      (message) =>
        message.message === unanswered.text &&
        message.createdAt > unanswered.since &&
        isOwnMessage(state, message),
    );

/** Whether a message whose response was lost is already in the list above its composer. */
export function isDraftListed(state: RootState, key: string) {
  const { unanswered } = messageDrafts.get(state, key).values;
  return unanswered !== undefined && findLoaded(state, unanswered) !== undefined;
}

const findUnanswered = api.misc<UnansweredMessage, ChatMessage | undefined>(
  'findUnanswered',
  async ({ args, dispatch, getState, fail }) => {
    const loaded = findLoaded(getState(), args);
    if (loaded) return loaded;
    if (!args.conversationId) {
      const recent = await dispatch(fetchRecentConversations());
      if (!requestOK(recent, fetchRecentConversations)) return fail();
    }
    for (const conversationId of getPossibleIds(getState(), args)) {
      const latest = await dispatch(fetchMissedMessages({ conversationId }));
      if (!requestOK(latest, fetchMissedMessages)) return fail();
    }
    return findLoaded(getState(), args);
  },
);

type Send = { data: NewMessage; flow: typeof addMessageMisc };

/** The request that sends a draft. Each has a state of its own, as several can be sent at a time. */
export const getDraftRequest = (key: string) =>
  api.misc<{ send?: Send }, ChatMessage | undefined>(
    `sendDraft/${key}`,
    async ({ args: { send }, dispatch, getState }) => {
      const { text: typed = '', unanswered } = messageDrafts.get(getState(), key).values;
      const change = (changes: Partial<Draft>) => dispatch(messageDrafts.change(key, changes));

      const search = unanswered && (await dispatch(findUnanswered(unanswered)));
      if (search && !requestOK(search, findUnanswered)) return undefined;
      if (search?.payload) {
        const arrived = search.payload;
        change({ text: '', sentTo: arrived.conversationId, unanswered: undefined });
        // It says that sending has failed.
        dispatch(takeBackMessage());
        if (typed && typed.trim() !== arrived.message) {
          dispatch(messageDrafts.change(String(arrived.conversationId), { text: typed }));
          dispatch(notify({ message: ARRIVED, type: 'info' }));
        }
        return arrived;
      }
      if (!send) return undefined;

      const { conversationId, message } = send.data;
      const since = getTimeBefore(getState());
      // Before the response, because a reload of the tab loses that too.
      change({ unanswered: { conversationId, text: message.text, since } });
      const result = await dispatch(send.flow({ data: send.data }));
      if (requestOK(result, send.flow)) {
        const isTyped = typed.trim() === message.text;
        const { conversationId: sentTo } = result.payload;
        change({ ...(isTyped && { text: '' }), sentTo, unanswered: undefined });
        return result.payload;
      }
      if (isRefusal(getState().ui.requests[addMessage.typePrefix])) {
        change({ unanswered: undefined });
      }
      return undefined;
    },
  );

/**
 * Sends a message from a conversation's composer. After a lost response it first finds out whether
 * that message has arrived, and then returns it instead of sending another one. Without `send` it
 * only does the former.
 */
export const sendDraft =
  (key: string, send?: Send): AppThunk<Promise<ChatMessage | undefined>> =>
  async (dispatch, getState) => {
    const request = getDraftRequest(key);
    const { unanswered } = messageDrafts.get(getState(), key).values;
    if (isLoading(getState(), request) || !(send || unanswered)) return undefined;
    const sent = await dispatch(request({ send }));
    return requestOK(sent, request) ? sent.payload : undefined;
  };
