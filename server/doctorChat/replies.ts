/*
 * Answers what an account writes in the chat, first automatically and then, through the desk, as a
 * member of staff. receiveMessage stores the automatic reply on the message itself and sets a
 * timer, and sendDueReplies later turns it into a message of its own. An automatic reply leaves
 * answerDueAt alone, so the credit can still come back; a desk reply in time clears it. Only the
 * desk's path goes on to notifyOfReply.
 */
import { and, desc, eq, gt, isNotNull, isNull } from 'drizzle-orm';
import { z } from 'zod';
import { ChatType } from '#/constants/doctorChat';
import { CHAT_CATEGORY_NOTIFICATION } from '#/constants/notifications';
import type { ChatMessage } from '#/records/doctorChats';
import { findAccount, isEmployee } from '../accounts/accounts';
import { accounts } from '../accounts/tables';
import type { WriteContext } from '../db/store';
import { deskControl } from '../dev/controls';
import { notFound } from '../http/errors';
import { id, text } from '../http/schemas';
import { notify } from '../notifications/notify';
import { isActivated } from '../notifications/settings';
import { sendPush } from '../push/sendPush';
import { addMessage, findLatestMessage, type Viewer } from './conversations';
import { AUTOMATIC_SENDER, DR_RAHMAN } from './staff';
import {
  type AutomaticReply,
  type ConversationRow,
  chatMessages,
  conversations,
  type Staff,
} from './tables';

export const AUTOMATIC_REPLY_DELAY_MS = 3_000;

const RECEIPT: AutomaticReply = {
  text: 'This is an automatic reply. No doctor reads the messages in this copy of Nolu, so please take your question to a clinic or a pharmacist. If it is urgent, call your local emergency number (995 in Singapore, 911 in the Philippines) or go to the nearest emergency department.',
  isReceipt: true,
};

/** Sends the reply that a message is still to get, or all that a shutdown has left. */
export async function sendDueReplies(context: WriteContext, origin = '', messageId?: number) {
  const { db } = context;
  // Without a number the condition is undefined, which drizzle's and() leaves out, so every
  // waiting reply is sent.
  const isAsked = messageId ? eq(chatMessages.id, messageId) : undefined;
  const isDue = and(isNotNull(chatMessages.dueReply), isAsked);
  // The rows are read before the update below clears dueReply, as the loop needs the replies. The
  // joins bring each owner's account, since one run may serve several.
  const due = await db
    .select({ message: chatMessages, account: accounts })
    .from(chatMessages)
    .innerJoin(conversations, eq(conversations.id, chatMessages.conversationId))
    .innerJoin(accounts, eq(accounts.id, conversations.accountId))
    .where(isDue)
    .orderBy(chatMessages.id);
  // Once cleared, a reply is not found by a later run, so a timer that fires after a start-up run
  // finds nothing to send.
  await db.update(chatMessages).set({ dueReply: null }).where(isDue);
  for (const { message, account } of due) {
    const { conversationId, dueReply: reply } = message;
    // Read anew on each pass, so that it sees a receipt added earlier in this loop.
    const latest = await findLatestMessage(db, conversationId);
    // A receipt is dropped if the other side wrote last. Say she sends messages 10 and 11 at once:
    // the timer for 10 finds 11 as the latest, hers, and adds receipt 12; the timer for 11 then
    // finds 12 and adds nothing. A reply that isn't a receipt is sent regardless.
    if (!reply || (reply.isReceipt && latest?.sender)) continue;
    const { text, question } = reply;
    const viewer = { ...context, account, origin };
    await addMessage(viewer, conversationId, AUTOMATIC_SENDER, text, { question });
  }
}

type Options = { reply?: AutomaticReply; delayMs?: number; answerDueAt?: string };

/**
 * Stores her message, and answers it after a few seconds. It is not a doctor's answer, so it is
 * neither counted nor pushed.
 */
export async function receiveMessage(
  call: WriteContext & Viewer,
  conversationId: number,
  text: string,
  { reply = RECEIPT, delayMs = AUTOMATIC_REPLY_DELAY_MS, answerDueAt }: Options = {},
) {
  // Kept in the row and not just in the timer, so a restart within the delay doesn't lose the
  // reply.
  const details = { dueReply: reply, answerDueAt };
  const message = await addMessage(call, conversationId, null, text, details);
  // The delayed run gets a context of its own; only the origin and the message's id are carried
  // over from this call.
  call.later(delayMs, (context) => sendDueReplies(context, call.origin, message.id));
  return message;
}

/**
 * Tells her, outside the chat, that someone has answered. A locked phone shows it: no chat text.
 * The app shows equal pushes once, so the link carries the message's id.
 */
async function notifyOfReply(
  context: WriteContext & Viewer,
  { id, conversationId }: ChatMessage,
  { type }: ConversationRow,
  sender: Staff,
) {
  const { db, account } = context;
  const isSupport = type === ChatType.SUPPORT;
  // This setting stops the notice only; the reply is already stored in the chat.
  if (!(await isActivated(db, account.id, 'chat'))) return;
  const message = { title: 'You have a new message', body: `${sender.name} has replied to you.` };
  // A chat entry of the notification history opens an employee's conversation screen.
  if (isEmployee(account) && !isSupport) {
    await notify(context, account, {
      ...message,
      category: CHAT_CATEGORY_NOTIFICATION,
      target: conversationId,
      path: () => `nfwMessage/${conversationId}?messageId=${id}`,
    });
  } else {
    // In a doctor's chat, message 31 of conversation 7 for an account in SG gives
    // doctorMessage/7/SG?messageId=31. Support has no number in its link, as it opens over the
    // today screen.
    const path = isSupport
      ? `today?shouldDisplayLiveChat=true&messageId=${id}`
      : `doctorMessage/${conversationId}/${account.profile.country}?messageId=${id}`;
    const data = { deeplink: `noluapp://${path}` };
    await sendPush(context, account.id, { ...message, data });
  }
}

/** The app shows no conversation's number, so the desk answers the latest message by default. */
async function lastWrittenIn({ db }: WriteContext) {
  // A null sender marks an owner's message, so automatic and staff replies don't count. The search
  // spans all accounts.
  const message = await db
    .select()
    .from(chatMessages)
    .where(isNull(chatMessages.sender))
    .orderBy(desc(chatMessages.id))
    .get();
  if (!message) throw notFound('Conversation');
  return message.conversationId;
}

export const replyControl = deskControl({
  path: 'replies',
  title: 'Chat reply',
  description:
    'Answers as the doctor, the provider or support, with a push. Write a message in the app first.',
  button: 'Reply',
  fields: [
    {
      name: 'conversationId',
      label: 'Conversation',
      type: 'number',
      placeholder: 'last written in',
    },
    { name: 'text', label: 'Text', value: 'How have you been since we last wrote?' },
  ],
  body: z.object({ conversationId: id.optional(), text: text().min(1, 'Type a reply') }),
  async run(context) {
    const { db, body } = context;
    // The fallback is looked up only when the form has no number.
    const isTarget = eq(conversations.id, body.conversationId ?? (await lastWrittenIn(context)));
    const conversation = await db.select().from(conversations).where(isTarget).get();
    const account = conversation && (await findAccount(db, conversation.accountId));
    if (!conversation || !account) throw notFound('Conversation');

    // The first answer gives the conversation its doctor, and later answers keep that one.
    const doctor = conversation.doctor ?? DR_RAHMAN;
    const doctorMessagesCount = conversation.doctorMessagesCount + 1;
    await db.update(conversations).set({ doctor, doctorMessagesCount }).where(isTarget);
    // A late answer takes no credit back.
    const isInTime = gt(chatMessages.answerDueAt, context.now.toISOString());
    // Clears the deadline of all messages in this conversation that are still in time, so one
    // answer settles several. The test is strict: a deadline equal to now already counts as
    // returned in the credits, and so is left alone here.
    await db
      .update(chatMessages)
      .set({ answerDueAt: null })
      .where(and(eq(chatMessages.conversationId, conversation.id), isInTime));
    // The owner's account goes in, because addMessage publishes on that account's channel.
    const reply = await addMessage({ ...context, account }, conversation.id, doctor, body.text);
    await notifyOfReply({ ...context, account }, reply, conversation, doctor);
    return `Sent to ${account.email} as ${doctor.name}`;
  },
});
