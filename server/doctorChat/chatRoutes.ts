import { desc, eq } from 'drizzle-orm';
import { z } from 'zod';
import { MAX_MESSAGE_LENGTH } from '#/constants/doctorChat';
import type { Api } from '../http/api';
import { selectPage } from '../http/paging';
import { id, idParams, optional, pageQuery, text } from '../http/schemas';
import {
  addMessage,
  createConversation,
  requireOwnConversation,
  toConversation,
  toMessage,
} from './conversations';
import { spendCredit } from './credits';
import { isEmployee, scheduleAutomaticReply } from './replies';
import { chatMessages, conversations } from './tables';

const newMessage = z.object({
  conversationId: optional(id),
  message: z.object({ text: text(MAX_MESSAGE_LENGTH).min(1, 'Please type a message') }),
});

/** Conversations and messages, for the doctor chat and for employees' chats. */
export function chatRoutes(api: Api) {
  api.get('/chats/conversations', { query: pageQuery }, async (call) => {
    const { db, account, query } = call;
    const own = db
      .select()
      .from(conversations)
      .where(eq(conversations.accountId, account.id))
      .orderBy(desc(conversations.updatedTime), desc(conversations.id));
    const page = await selectPage(db, own.$dynamic(), query);
    return page.map((row) => toConversation(row, call));
  });

  api.get('/chats/conversations/:id', { params: idParams }, async (call) =>
    toConversation(await requireOwnConversation(call, call.params.id), call),
  );

  api.get(
    '/chats/conversations/:id/messages',
    { params: idParams, query: pageQuery },
    async (call) => {
      const conversation = await requireOwnConversation(call, call.params.id);
      const messages = call.db
        .select()
        .from(chatMessages)
        .where(eq(chatMessages.conversationId, conversation.id))
        .orderBy(desc(chatMessages.id));
      const page = await selectPage(call.db, messages.$dynamic(), call.query);
      return page.map((row) => toMessage(row, call));
    },
  );

  api.post('/chats/messages', { body: newMessage }, async (call) => {
    const { account, body } = call;
    const conversation = body.conversationId
      ? await requireOwnConversation(call, body.conversationId)
      : await createConversation(call);
    if (!isEmployee(account)) await spendCredit(call, account.id);
    scheduleAutomaticReply(call, conversation.id);
    return addMessage(call, conversation.id, null, body.message.text);
  });
}
