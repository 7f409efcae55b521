import { index, integer, primaryKey, sqliteTable, text } from 'drizzle-orm/sqlite-core';
import type { ChatType } from '#/constants/doctorChat';
import type { Conversation, SurveyAnswers } from '#/records/doctorChats';
import { accountRef } from '../accounts/tables';
import { flag, json, primaryId } from '../db/columns';

/** Someone on the other side of a chat. The id must not be an account's; `picture` is a path. */
export type Staff = { id: number; name: string; title?: string; picture: string };

/** What a message asks an employee about her appointment: whether to make a change, or which one. */
type ChangeQuestion = { kind?: string; startTime?: string };

/** One receipt is enough for several messages. */
export type AutomaticReply = { text: string; isReceipt?: boolean; question?: ChangeQuestion };

export const conversations = sqliteTable('conversations', {
  id: primaryId(),
  accountId: accountRef(),
  type: integer().$type<ChatType>().notNull(),
  /** What an employee's chat is about. */
  details: json<Pick<Conversation, 'header' | 'service' | 'category'>>(),
  doctor: json<Staff>(),
  doctorMessagesCount: integer().notNull().default(0),
  snippet: text().notNull().default(''),
  isRead: flag(),
  createdAt: text().notNull(),
  updatedTime: text().notNull(),
});

export type ConversationRow = typeof conversations.$inferSelect;

export const chatMessages = sqliteTable(
  'chat_messages',
  {
    id: primaryId(),
    conversationId: integer()
      .notNull()
      .references(() => conversations.id, { onDelete: 'cascade' }),
    /** Null for the account's own messages. */
    sender: json<Staff>(),
    text: text().notNull(),
    isRead: flag(),
    createdAt: text().notNull(),
    /** From then on the credit that it took is hers again. Null once it is answered or she has the credit. */
    answerDueAt: text(),
    /** The automatic reply that it is still to get. */
    dueReply: json<AutomaticReply>(),
    question: json<ChangeQuestion>(),
  },
  (table) => [index('chat_messages_conversation').on(table.conversationId)],
);

export type MessageRow = typeof chatMessages.$inferSelect;

export const messageCredits = sqliteTable('message_credits', {
  accountId: accountRef().primaryKey(),
  /** Bought, earned or returned; these don't expire. */
  lasting: integer().notNull().default(0),
  free: integer().notNull().default(0),
  freeExpiresAt: text(),
});

/** Who wants to hear when the doctor chat comes to a country. */
export const chatWaitingList = sqliteTable(
  'chat_waiting_list',
  { accountId: accountRef(), country: text().notNull() },
  (table) => [primaryKey({ columns: [table.accountId, table.country] })],
);

export const chatSurveys = sqliteTable('chat_surveys', {
  accountId: accountRef().primaryKey(),
  answers: json<SurveyAnswers>().notNull(),
});
