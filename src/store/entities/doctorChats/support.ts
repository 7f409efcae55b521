import { liveChatScreen } from '#/platform/liveChat';
import { requestOK } from '#/store/results';
import { ThunkApi } from '#/store/ThunkApi';
import { getSupportConversationId, openSupportConversation } from './conversations';
import { messageDrafts, sendDraft } from './drafts';
import { addMessage } from './messages';

/** Opens her conversation with support, and sends what the app says for her. */
export const openSupportChat = new ThunkApi('conversation').misc<object, void>(
  'openSupport',
  async ({ dispatch, getState, fail }) => {
    const opened = await dispatch(openSupportConversation({}));
    const id = getSupportConversationId(getState());
    if (!requestOK(opened, openSupportConversation) || !id) return fail();
    const { message, ...screen } = liveChatScreen.get();
    if (!message) return;
    liveChatScreen.set(screen);

    // The composer shows it until it has arrived.
    const key = String(id);
    const text = message.trim();
    const { text: typed } = messageDrafts.get(getState(), key).values;
    dispatch(messageDrafts.change(key, { text }));
    const data = { conversationId: id, message: { text } };
    const isSent = await dispatch(sendDraft(key, { data, flow: addMessage }));
    if (typed) dispatch(messageDrafts.change(key, { text: isSent ? typed : `${text}\n${typed}` }));
  },
);
