/*
 * Works out how many messages an account may still send, and spends or adds to them. The balance
 * is not one stored number: findCredits adds the unexpired free messages, the lasting ones, and
 * one for each message whose answer is overdue. spendCredit later writes those returned credits
 * into the row, and both writers end by publishing a change.
 */
import { and, eq, inArray, lte, sql } from 'drizzle-orm';
import { CHANNEL_CREDIT_UPDATE, EVENT_CREDIT_MESSAGE_UPDATE } from '#/constants/realtime';
import type { MessageBalance } from '#/records/doctorChats';
import type { Context, WriteContext } from '../db/store';
import { invalid } from '../http/errors';
import { publish } from '../realtime/hub';
import { addDays } from '../time/days';
import { chatMessages, conversations, messageCredits } from './tables';

const FREE_MESSAGES = 2;
const FREE_DAYS = 30;

/** What a new account starts with. */
export const welcomeCredits = (accountId: number, now: Date) => ({
  accountId,
  free: FREE_MESSAGES,
  freeExpiresAt: addDays(now, FREE_DAYS).toISOString(),
});

/** Her messages that no doctor has answered in time. */
const unansweredOf = ({ db, now }: Context, accountId: number) =>
  and(
    lte(chatMessages.answerDueAt, now.toISOString()),
    inArray(
      chatMessages.conversationId,
      db
        .select({ id: conversations.id })
        .from(conversations)
        .where(eq(conversations.accountId, accountId)),
    ),
  );

async function findCredits(context: Context, accountId: number) {
  const { db, now } = context;
  const row = await db
    .select()
    .from(messageCredits)
    .where(eq(messageCredits.accountId, accountId))
    .get();
  // Null once no free message is left. After an expiry it still holds the past date, while free
  // below becomes 0.
  const expiredAt = (row?.free && row.freeExpiresAt) || null;
  // Both are ISO strings in UTC, so comparing them as text compares the times.
  const free = row && expiredAt && expiredAt > now.toISOString() ? row.free : 0;
  const refunded = await db.$count(chatMessages, unansweredOf(context, accountId));
  const lasting = (row?.lasting ?? 0) + refunded;
  return { lasting, free, expiredAt };
}

export async function getBalance(context: Context, accountId: number): Promise<MessageBalance> {
  const { lasting, free, expiredAt } = await findCredits(context, accountId);
  return {
    messageBalance: lasting + free,
    expiredAt,
    expirationMessage: { total: free, expiredAt },
  };
}

const publishChange = (context: WriteContext, accountId: number) =>
  publish(context, CHANNEL_CREDIT_UPDATE + accountId, EVENT_CREDIT_MESSAGE_UPDATE, {});

/** Takes one message, a free one first. Writes run one at a time, so no credit is spent twice. */
export async function spendCredit(context: WriteContext, accountId: number) {
  const { lasting, free } = await findCredits(context, accountId);
  if (lasting + free === 0) {
    throw invalid('You have no messages left. Please buy more to continue', 'no_messages');
  }
  // The overdue messages are already counted in lasting, which the next update stores. Without
  // this reset they would count again: 3 lasting and 1 overdue give 4, spending one stores 3, and
  // the balance would still read 4.
  await context.db
    .update(chatMessages)
    .set({ answerDueAt: null })
    .where(unansweredOf(context, accountId));
  await context.db
    .update(messageCredits)
    .set(free > 0 ? { lasting, free: free - 1 } : { lasting: lasting - 1, free: 0 })
    .where(eq(messageCredits.accountId, accountId));
  publishChange(context, accountId);
}

export async function addCredits(context: WriteContext, accountId: number, count: number) {
  // The sum is made in SQL on the stored value alone. Overdue messages stay out of it, since
  // findCredits goes on counting them.
  await context.db
    .insert(messageCredits)
    .values({ accountId, lasting: count })
    .onConflictDoUpdate({
      target: messageCredits.accountId,
      set: { lasting: sql`${messageCredits.lasting} + ${count}` },
    });
  publishChange(context, accountId);
}
