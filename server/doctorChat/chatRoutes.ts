import { and, desc, eq, lte, ne, or, sql } from 'drizzle-orm';
import { z } from 'zod';
import { ChatType, MAX_MESSAGE_LENGTH, MessageAction } from '#/constants/doctorChat';
import { isEmployee } from '../accounts/accounts';
import { contains, everyWord } from '../db/queries';
import { employeesOnly } from '../employer/access';
import { employeeMessageFields, sendEmployeeMessage } from '../employer/chats';
import type { Api } from '../http/api';
import { notFound } from '../http/errors';
import { selectPage } from '../http/paging';
import { id, idParams, optional, pageQuery, text } from '../http/schemas';
import { sendToSupport } from '../liveChat/support';
import { settleChat } from '../notifications/settleReminders';
import { addHours } from '../time/days';
import {
  createConversation,
  findOwnConversation,
  requireOwnConversation,
  toConversation,
  toMessage,
} from './conversations';
import { spendCredit } from './credits';
import { receiveMessage } from './replies';
import { chatMessages, conversations } from './tables';

/** The app promises an answer within this time, or the message back. */
const ANSWER_HOURS = 24;

const newMessage = z.object({
  conversationId: optional(id),
  message: z.object({
    text: text(MAX_MESSAGE_LENGTH).min(1, 'Please type a message'),
    action: optional(z.enum(MessageAction)),
  }),
  ...employeeMessageFields,
});

const listQuery = pageQuery.extend({ q: optional(text(200)) });

/** Looks for a word in a conversation's header and all its messages. */
const matchesWord = (word: string) =>
  or(
    contains(sql`${conversations.details} ->> '$.header.chatParty'`, word),
    contains(sql`${conversations.details} ->> '$.header.subject'`, word),
    sql`${conversations.id} in (select ${chatMessages.conversationId} from ${chatMessages} where ${contains(chatMessages.text, word)})`,
  );

/** Conversations and messages, for the doctor chat and for employees' chats. */
export function chatRoutes(api: Api) {
  api.get('/chats/conversations', { query: listQuery }, async (call) => {
    const { db, account, query } = call;
    const own = db
      .select()
      .from(conversations)
      .where(
        and(
          eq(conversations.accountId, account.id),
          ne(conversations.type, ChatType.SUPPORT),
          everyWord(query.q, matchesWord),
        ),
      )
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
    const known = body.conversationId
      ? await requireOwnConversation(call, body.conversationId)
      : undefined;
    if (known?.type === ChatType.SUPPORT) return sendToSupport(call, known.id, body.message.text);
    if (isEmployee(account)) return sendEmployeeMessage(call, body);
    const conversation = known ?? (await createConversation(call));
    await spendCredit(call, account.id);
    const answerDueAt = addHours(call.now, ANSWER_HOURS).toISOString();
    return receiveMessage(call, conversation.id, body.message.text, { answerDueAt });
  });

  api.post('/chats/messages/:id/read', { ...employeesOnly, params: idParams }, async (call) => {
    const { db, account, params } = call;
    const message = await db
      .select()
      .from(chatMessages)
      .where(eq(chatMessages.id, params.id))
      .get();
    const conversation =
      message && (await findOwnConversation(db, account, message.conversationId));
    if (!conversation) throw notFound('This message');

    const isInside = eq(chatMessages.conversationId, conversation.id);
    await db
      .update(chatMessages)
      .set({ isRead: true })
      .where(and(isInside, lte(chatMessages.id, params.id)));
    // A later message may have arrived meanwhile.
    const unread = await db.$count(chatMessages, and(isInside, eq(chatMessages.isRead, false)));
    await db
      .update(conversations)
      .set({ isRead: unread === 0 })
      .where(eq(conversations.id, conversation.id));
    if (unread === 0) await settleChat(call, account, conversation.id);
  });
}
