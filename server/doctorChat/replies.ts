import { and, desc, eq, gt, isNull } from 'drizzle-orm';
import { z } from 'zod';
import { ChatType } from '#/constants/doctorChat';
import { CHAT_CATEGORY_NOTIFICATION } from '#/constants/notifications';
import type { ChatMessage } from '#/store/entities/doctorChats/types';
import { findAccount, isEmployee } from '../accounts/accounts';
import type { WriteContext } from '../db/store';
import { deskControl } from '../dev/controls';
import { notFound } from '../http/errors';
import { id, text } from '../http/schemas';
import { notify } from '../notifications/notify';
import { isActivated } from '../notifications/settings';
import { sendPush } from '../push/sendPush';
import { addMessage, findOwnConversation, type Viewer } from './conversations';
import { AUTOMATIC_SENDER, DR_RAHMAN } from './staff';
import { type ConversationRow, chatMessages, conversations, type Staff } from './tables';

export const AUTOMATIC_REPLY_DELAY_MS = 3_000;

const RECEIPT =
  'This is an automatic reply. No doctor reads the messages in this copy of Nolu, so please take your question to a clinic or a pharmacist. If it is urgent, call your local emergency number (995 in Singapore, 911 in the Philippines) or go to the nearest emergency department.';

type AutomaticReply = { news?: string; receipt?: string; delayMs?: number };

/**
 * Answers after a few seconds: with the news, or else with a receipt, of which one is enough for
 * several messages. It is not a doctor's answer, so it is neither counted nor pushed.
 */
export function scheduleAutomaticReply(
  { later, account, origin }: WriteContext & Viewer,
  conversationId: number,
  { news, receipt = RECEIPT, delayMs = AUTOMATIC_REPLY_DELAY_MS }: AutomaticReply = {},
) {
  later(delayMs, async (context) => {
    // She may have deleted her account meanwhile.
    if (!(await findOwnConversation(context.db, account, conversationId))) return;
    const latest = await context.db
      .select()
      .from(chatMessages)
      .where(eq(chatMessages.conversationId, conversationId))
      .orderBy(desc(chatMessages.id))
      .get();
    if (!news && latest?.sender) return;
    const viewer = { ...context, account, origin };
    await addMessage(viewer, conversationId, AUTOMATIC_SENDER, news ?? receipt);
  });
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
    const path = isSupport
      ? `today?shouldDisplayLiveChat=true&messageId=${id}`
      : `doctorMessage/${conversationId}/${account.profile.country}?messageId=${id}`;
    const data = { deeplink: `noluapp://${path}` };
    await sendPush(context, account.id, { ...message, data });
  }
}

/** The app shows no conversation's number, so the desk answers the latest message by default. */
async function lastWrittenIn({ db }: WriteContext) {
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
    const isTarget = eq(conversations.id, body.conversationId ?? (await lastWrittenIn(context)));
    const conversation = await db.select().from(conversations).where(isTarget).get();
    const account = conversation && (await findAccount(db, conversation.accountId));
    if (!conversation || !account) throw notFound('Conversation');

    const doctor = conversation.doctor ?? DR_RAHMAN;
    const doctorMessagesCount = conversation.doctorMessagesCount + 1;
    await db.update(conversations).set({ doctor, doctorMessagesCount }).where(isTarget);
    // A late answer takes no credit back.
    const isInTime = gt(chatMessages.answerDueAt, context.now.toISOString());
    await db
      .update(chatMessages)
      .set({ answerDueAt: null })
      .where(and(eq(chatMessages.conversationId, conversation.id), isInTime));
    const reply = await addMessage({ ...context, account }, conversation.id, doctor, body.text);
    await notifyOfReply({ ...context, account }, reply, conversation, doctor);
    return `Sent to ${account.email} as ${doctor.name}`;
  },
});
