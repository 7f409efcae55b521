/*
 * Reads and writes chat conversations, and turns stored rows into the records that the app
 * receives. New text goes through addMessage, which inserts the row, refreshes the conversation's
 * summary and then publishes the mapped message. findLatestMessage and addMessage take a bare
 * number, so their callers must already know whose conversation it is; requireOwnConversation
 * settles that.
 */
import { desc, eq } from 'drizzle-orm';
import { ChatType } from '#/constants/doctorChat';
import {
  CHANNEL_DOCTOR_CHAT_CONVERSATION,
  CHANNEL_USER,
  EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED,
} from '#/constants/realtime';
import type { ChatMessage, ChatUser, Conversation } from '#/records/doctorChats';
import { fullNameOf } from '../accounts/accounts';
import type { Account } from '../accounts/tables';
import { isOwnRow } from '../db/queries';
import type { Db, WriteContext } from '../db/store';
import { notFound } from '../http/errors';
import { publish } from '../realtime/hub';
import {
  type ConversationRow,
  chatMessages,
  conversations,
  type MessageRow,
  type Staff,
} from './tables';

/** The conversation's owner, and the address for pictures. */
export type Viewer = { account: Account; origin: string };

export const findOwnConversation = (db: Db, account: Account, id: number) =>
  db
    .select()
    .from(conversations)
    .where(isOwnRow(conversations, account.id, id))
    .get();

/**
 * Someone else's conversation gives the same not-found error as a number that doesn't exist.
 */
export async function requireOwnConversation(call: { db: Db; account: Account }, id: number) {
  const conversation = await findOwnConversation(call.db, call.account, id);
  if (!conversation) throw notFound('Conversation');
  return conversation;
}

export function createConversation(
  { db, now, account }: WriteContext & Viewer,
  values: Partial<Pick<ConversationRow, 'type' | 'details' | 'doctor'>> = {},
) {
  const time = now.toISOString();
  // The spread follows the default type, so a caller can choose another, but precedes the owner
  // and the times, which a caller can't replace.
  return db
    .insert(conversations)
    .values({
      type: ChatType.NORMAL,
      ...values,
      accountId: account.id,
      createdAt: time,
      updatedTime: time,
    })
    .returning()
    .get();
}

/**
 * The id decides, not the time: messages added under one context share its now, and so their
 * createdAt.
 */
export const findLatestMessage = (db: Db, conversationId: number) =>
  db
    .select()
    .from(chatMessages)
    .where(eq(chatMessages.conversationId, conversationId))
    .orderBy(desc(chatMessages.id))
    .get();

function toSender(sender: Staff | null, { account, origin }: Viewer): ChatUser {
  // A staff picture is stored as a path and needs the origin in front; the account's own URL goes
  // out as it is.
  if (sender) {
    return { id: sender.id, name: sender.name, profilePictureUrl: origin + sender.picture };
  }
  const { profilePictureUrl } = account.profile;
  return { id: account.id, name: fullNameOf(account), profilePictureUrl };
}

/**
 * answerDueAt and dueReply are named only to drop them from the row that is spread. Of the
 * question, the app learns just whether there is one.
 */
export const toMessage = (
  { sender, text, question, answerDueAt, dueReply, ...row }: MessageRow,
  viewer: Viewer,
): ChatMessage => ({
  ...row,
  message: text,
  isQuestion: question !== null,
  fromUser: toSender(sender, viewer),
});

/**
 * Null details spread to nothing, and without a doctor the key is absent rather than null.
 */
export const toConversation = (
  { accountId, details, doctor, ...row }: ConversationRow,
  { origin }: Viewer,
): Conversation => ({
  ...row,
  ...details,
  ...(doctor && {
    doctor: { name: doctor.name, title: doctor.title, profilePictureUrl: origin + doctor.picture },
  }),
});

/** Stores a message as the conversation's latest, and publishes it. A null sender is the owner. */
export async function addMessage(
  context: WriteContext & Viewer,
  conversationId: number,
  sender: Staff | null,
  text: string,
  details: Partial<Pick<MessageRow, 'question' | 'answerDueAt' | 'dueReply'>> = {},
) {
  const { db, now, account } = context;
  const createdAt = now.toISOString();
  const row = await db
    .insert(chatMessages)
    .values({ ...details, conversationId, sender, text, createdAt })
    .returning()
    .get();
  await db
    .update(conversations)
    .set({ snippet: text, updatedTime: createdAt, isRead: false })
    .where(eq(conversations.id, conversationId));

  const message = toMessage(row, context);
  // The event nests the text as message.text, while the returned record has it as a plain string.
  const data = { ...message, message: { text }, fromUser: toSender(sender, context) };
  // The second channel is the owner's, so context.account must be the owner even when a doctor
  // writes.
  const channels = [CHANNEL_DOCTOR_CHAT_CONVERSATION + conversationId, CHANNEL_USER + account.id];
  for (const channel of channels) {
    publish(context, channel, EVENT_DOCTOR_CHAT_CONVERSATION_MESSAGE_CREATED, { data });
  }
  return message;
}
