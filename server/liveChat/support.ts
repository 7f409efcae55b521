import { and, eq, gt, isNull } from 'drizzle-orm';
import { ChatType, NO_SLOT_MESSAGE, PHARMACIST_TAG } from '#/constants/doctorChat';
import type { WriteContext } from '../db/store';
import { addMessage, createConversation, type Viewer } from '../doctorChat/conversations';
import { receiveMessage } from '../doctorChat/replies';
import { AUTOMATIC_SENDER, staffMember } from '../doctorChat/staff';
import { chatMessages, conversations } from '../doctorChat/tables';
import { hoursInWords } from '../medical/slots';
import { addHours } from '../time/days';

/** Long enough for her own message to be on screen. */
const REPLY_DELAY_MS = 500;

const SUPPORT = staffMember(20, 'Nolu Support', 'Care associate');

const GREETING =
  'Hello! This is Nolu support. In this copy of Nolu, the replies here are automatic, so please take questions about your health to a doctor or a pharmacist. What can we help you with?';

const AUTOMATIC = 'This is an automatic reply.';
const RECEIVED = `${AUTOMATIC} Questions about the app are answered in the FAQs: open your profile and choose Help Centre. For your health, please ask a doctor or a pharmacist. If it is urgent, call your local emergency number (995 in Singapore, 911 in the Philippines).`;
const ABOUT_ORDERS = /\b(order|deliver|parcel|package)/i;
const ORDERS = `${AUTOMATIC} You can see your orders, and how far each one is, under Telehealth > Orders.`;
const ABOUT_CHANGES =
  /\b(cancel|postpone|reschedule|change|move(?= my))\b.*\b(appointment|booking|order|call|my consultation)\b/i;
const CHANGES = `${AUTOMATIC} In this copy of Nolu nobody calls and nothing is charged, so you needn’t cancel anything. For another time, open the same service under Telehealth again.`;
const NOTED = `${AUTOMATIC} Your message is saved here. If it is about your health, please don’t wait for an answer.`;

/** What she can do instead, when the app has sent that no slot of a booking suits her. */
function answerNoSlot(text: string) {
  const [, service = 'the same service'] = /\((.+)\)/.exec(text.replace(PHARMACIST_TAG, '')) ?? [];
  const staff = text.endsWith(PHARMACIST_TAG) ? 'pharmacist' : 'doctor';
  return `${AUTOMATIC} We’re sorry that no time suited you. Our ${staff}s have slots ${hoursInWords(staff)}, until the end of next month. To choose another day, open ${service} under Telehealth again. Your answers stay filled in until you close the app.`;
}

/** Her one conversation with support, which begins when she first opens the live chat. */
export async function openSupportChat(context: WriteContext & Viewer) {
  const { db, account } = context;
  const existing = await db
    .select()
    .from(conversations)
    .where(and(eq(conversations.accountId, account.id), eq(conversations.type, ChatType.SUPPORT)))
    .get();
  if (existing) return existing;
  const created = await createConversation(context, { type: ChatType.SUPPORT, doctor: SUPPORT });
  await addMessage(context, created.id, AUTOMATIC_SENDER, GREETING);
  return created;
}

/** Stores her message, which costs no credit, and answers it. */
export async function sendToSupport(
  context: WriteContext & Viewer,
  conversationId: number,
  text: string,
) {
  const { db, now } = context;
  const isRecentOwn = and(
    eq(chatMessages.conversationId, conversationId),
    isNull(chatMessages.sender),
    gt(chatMessages.createdAt, addHours(now, -1).toISOString()),
  );
  let reply = (await db.$count(chatMessages, isRecentOwn)) > 0 ? NOTED : RECEIVED;
  if (ABOUT_ORDERS.test(text)) reply = ORDERS;
  if (ABOUT_CHANGES.test(text)) reply = CHANGES;
  if (text.startsWith(NO_SLOT_MESSAGE)) reply = answerNoSlot(text);
  const options = { reply: { text: reply }, delayMs: REPLY_DELAY_MS };
  return receiveMessage(context, conversationId, text, options);
}
