/*
 * Fills a new database with chat history and credits for the seed accounts. Each conversation is
 * written as days of alternating texts, and seedConversation works out the senders, times, count
 * and snippet from them. seedDoctorChat gives credits to every seed account, but a history to only
 * two.
 */
import { ChatType } from '#/constants/doctorChat';
import { BLEEDING_SETTLES_IN, LONG_ILLNESS } from '#/constants/healthFacts';
import { type SeedAccount, type SeedContext, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { welcomeCredits } from './credits';
import { DR_KOH, DR_RAHMAN } from './staff';
import {
  type ConversationRow,
  chatMessages,
  conversations,
  messageCredits,
  type Staff,
} from './tables';

/** One day of a conversation: her message first, then the other side's, and so on in turn. */
type SeedDay = readonly [daysAgo: number, ...texts: string[]];

type SeedConversation = Partial<Pick<ConversationRow, 'type' | 'details' | 'isRead'>> & {
  /**
   * Required here, unlike in the table: the same person signs every second text and is shown as
   * the conversation's doctor.
   */
  doctor: Staff;
  days: readonly SeedDay[];
};

/**
 * Days run from the oldest to the latest, and must do so: the first text gives a conversation its
 * start, and the last its snippet and updated time.
 */
const CONVERSATIONS: SeedConversation[] = [
  {
    doctor: DR_RAHMAN,
    days: [
      [
        75,
        'I started the combined pill two weeks ago and feel a little sick in the mornings. Is that normal?',
        'Mild nausea is common in the first months and usually settles. Taking the pill with food or at bedtime often helps.',
        'Can I simply move it to the evening?',
        'Yes. Choose a time that you can keep every day, and don’t let a whole day go by without a pill while you change over.',
      ],
      [
        58,
        'The nausea has gone, but I have had light spotting for three days.',
        `Spotting is common in the first ${BLEEDING_SETTLES_IN}. Have you missed a pill, or started any other medicine?`,
        'No missed pills, and no other medicine.',
        `Then keep taking it as usual. Please get checked if it becomes heavy or painful, or goes on beyond ${BLEEDING_SETTLES_IN}.`,
      ],
      [
        41,
        'I took yesterday’s pill five hours late. Am I still protected?',
        'With your combined pill, yes. A few hours late does not lower your protection. Take the next one at your usual time.',
        'And what if I am sick soon after taking one?',
        `If you vomit within three hours, take another. If it goes on for ${LONG_ILLNESS}, follow the missed-pill advice in your leaflet.`,
      ],
      [
        26,
        'I fly to London next week. How do I handle the time difference?',
        'Keep the pills about 24 hours apart. An alarm on your home time is the easiest way. Taking one earlier is safer than later.',
        'Is there anything to watch for on a long flight?',
        'Drink water and walk about now and then. Get urgent care for a painful, swollen leg, chest pain or sudden breathlessness.',
      ],
      [
        12,
        'I am back, and all went well. Can I take paracetamol with the pill?',
        'Yes, paracetamol does not affect it. Keep to the dose on the packet.',
        'A friend suggested St John’s wort for sleep. Is that all right too?',
        'Please avoid that one: it can make the pill less effective. Ask a pharmacist before you start any herbal remedy.',
      ],
      [
        3,
        'I am on my last pack. Do I need a check-up before a refill?',
        'A short review with your blood pressure is a good idea after the first three months, and then once a year.',
        'Can I have my blood pressure taken at a pharmacy?',
        'Yes. Note the reading and the date, and have it ready for your review.',
        'Thank you, I will go this week.',
      ],
    ],
  },
  {
    doctor: DR_KOH,
    days: [
      [
        19,
        'How often should I have a cervical screening test?',
        'It depends on your age and the test. From 30, an HPV test every five years is usual. Your clinic can tell you when yours is due.',
      ],
    ],
  },
  {
    doctor: DR_KOH,
    days: [
      [
        88,
        'What helps with cramps on the first day of my period?',
        'A heat pack and gentle movement help many women, and a pharmacist can suggest a painkiller that suits you. Please see a doctor if the pain keeps you from your usual day.',
      ],
    ],
  },
];

/**
 * Each text comes an hour after the one before. A day that starts at 9 has room for 15 texts, the
 * last at 23.
 */
const FIRST_HOUR = 9;

export async function seedConversation(
  { db, now }: SeedContext,
  account: SeedAccount,
  { days, ...values }: SeedConversation,
) {
  const { instant } = seedDates(account, now);
  // The index starts again each day, so even places are hers and odd ones the doctor's. The five
  // texts of three days ago fall at 9, 10, 11, 12 and 13 o'clock, and the last is hers, although
  // the next day would open with her too.
  const messages = days.flatMap(([daysAgo, ...texts]) =>
    texts.map((text, index) => ({
      text,
      sender: index % 2 === 0 ? null : values.doctor,
      createdAt: instant(daysAgo, FIRST_HOUR + index),
      isRead: true,
    })),
  );
  // A seed can replace the type and the read mark, as its values are spread after those defaults.
  // What follows the spread is derived from the texts: the first conversation has 25 messages, 12
  // of them the doctor's.
  const conversation = await db
    .insert(conversations)
    .values({
      type: ChatType.NORMAL,
      isRead: true,
      ...values,
      accountId: account.id,
      doctorMessagesCount: messages.filter(({ sender }) => sender).length,
      snippet: messages.at(-1)?.text,
      createdAt: messages[0]?.createdAt ?? '',
      updatedTime: messages.at(-1)?.createdAt ?? '',
    })
    .returning()
    .get();
  // The conversation goes in first because each message needs its id. The rows have no answerDueAt
  // or dueReply, so seeded questions return no credit and get no automatic reply at start-up.
  const rows = messages.map((message) => ({ ...message, conversationId: conversation.id }));
  await insertAll(db, chatMessages, rows);
  return conversation;
}

export async function seedDoctorChat(context: SeedContext) {
  const { db, now, accounts } = context;
  // These are the same objects as in accounts, which the includes test below relies on, as it
  // compares by identity.
  const withHistory = [accounts.pill, accounts.ph];
  // The two with a history start with 2 free and 3 lasting messages, the others with the 2 free
  // ones alone.
  const credits = Object.values(accounts).map((account) => ({
    ...welcomeCredits(account.id, now),
    lasting: withHistory.includes(account) ? 3 : 0,
  }));
  await insertAll(db, messageCredits, credits);
  // One at a time and in this order, so the numbers come out the same on each run. The tests count
  // on conversations 1 and 2 belonging to the first account.
  for (const account of withHistory) {
    for (const conversation of CONVERSATIONS)
      await seedConversation(context, account, conversation);
  }
}
