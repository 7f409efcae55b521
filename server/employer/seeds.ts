import { ChatType } from '#/constants/doctorChat';
import { type SeedContext, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import { seedConversation } from '../doctorChat/seeds';
import { isWeekend } from '../time/days';
import { findCategory, SERVICES, type Service } from './careTree';
import { describeChat } from './chats';
import { articleMarks, careAppointments } from './tables';

const CONCIERGE_DAYS = [
  [
    70,
    'Hello! I have just joined. What can you help me with?',
    'Welcome, Grace! We explain your benefits, find providers, book appointments and help with claims.',
    'Is there a limit on chats with a doctor?',
    'No, your plan includes as many as you need.',
  ],
  [
    55,
    'I have not had a health screening in years. Where do I start?',
    'A screening nurse can tell you which tests are due. Shall I book one near your office?',
    'Yes please, early in the day if possible.',
    'Done. You will find it under Get Care, with the address.',
  ],
  [
    40,
    'The screening went well. How do I claim for it?',
    'The clinic has billed your plan directly, so there is nothing for you to send.',
    'And if I go to a clinic outside the network?',
    'Then keep the itemised receipt, and we will help you claim it from your flexi-benefits.',
  ],
  [
    24,
    'My neck aches after long days at my desk. Is physiotherapy covered?',
    'Yes, at a discounted price with the providers in our network.',
    'Do I need a referral?',
    'No. Open Get Care, choose Back & neck pain and request an appointment.',
  ],
  [
    11,
    'The physiotherapist suggested a second visit. Could you arrange it?',
    'Of course. It is booked at the same studio.',
    'What if a meeting gets in the way?',
    'Open the appointment under Get Care and choose Postpone / cancel appointment.',
  ],
  [
    2,
    'Can I see a dietitian as well?',
    'Yes. I have booked a first visit for you in about a month.',
    'Should I bring anything?',
    'A note of what you eat over three usual days, and any recent blood test results.',
    'Thank you, that is very helpful.',
  ],
] as const;

export async function seedEmployer(context: SeedContext) {
  const { db, now } = context;
  const { employee } = context.accounts;
  const { physician, gynaecologist, physiotherapist, dietitian, nurse, counsellor } = SERVICES;

  await seedConversation(context, employee, {
    ...describeChat(ChatType.CONCIERGE_TEAM),
    days: CONCIERGE_DAYS,
  });
  await seedConversation(context, employee, {
    ...describeChat(ChatType.GP, findCategory(11), gynaecologist),
    isRead: false,
    days: [
      [
        1,
        'My cramps have been stronger in the last few months. Should I have that checked?',
        'A change that lasts is worth a visit. Note the days and what helps, and bring that along. If the pain is ever sudden or severe, get care the same day.',
      ],
    ],
  });
  const booking = await seedConversation(context, employee, {
    ...describeChat(ChatType.APPOINTMENT, findCategory(12), physician),
    days: [
      [
        6,
        'I would like to book an appointment',
        `You are booked at ${physician.clinic.name}. The day and time are under Get Care.`,
      ],
    ],
  });

  const { today, instant } = seedDates(employee, now);
  function visit({ id }: Service, inDays: number, hour: number) {
    const isOnWeekend = isWeekend(today + inDays);
    const startTime = instant(-inDays - (isOnWeekend ? 2 : 0), hour);
    return { accountId: employee.id, serviceId: id, startTime };
  }
  await insertAll(db, careAppointments, [
    { ...visit(physician, 2, 9.5), conversationId: booking.id },
    visit(physiotherapist, 9, 17),
    visit(gynaecologist, 16, 14.5),
    visit(dietitian, 30, 12),
    visit(nurse, 45, 8.5),
    visit(physiotherapist, -15, 17),
    visit(nurse, -47, 8.5),
    { ...visit(counsellor, -30, 18), isCancelled: true },
  ]);

  await insertAll(db, articleMarks, [
    { accountId: employee.id, articleId: 101, isSaved: true, isLiked: true },
    { accountId: employee.id, articleId: 301, isSaved: true },
    { accountId: employee.id, articleId: 402, isSaved: true, isLiked: true },
  ]);
}
