import { and, eq, isNotNull } from 'drizzle-orm';
import { z } from 'zod';
import type { Appointment } from '#/records/orders';
import { accounts } from '../accounts/tables';
import type { Db } from '../db/store';
import { orders } from '../orders/tables';
import { checkouts } from '../shop/tables';
import { dayOf, inWords, timeInWords } from '../time/days';
import { clockTime } from '../time/zones';
import type { SlotTime } from './services/MedicalService';
import { calendarOf, endOf } from './slots';
import { bookings, submissions } from './tables';

const TITLES = {
  doctor: 'Video call with a doctor',
  pharmacist: 'Phone call from a pharmacist',
  nurse: 'Sample collection',
};

const HAVE_READY = 'Have your photo ID and the names of your medicines ready, in a quiet place.';

/** "Video call with a doctor: Tue 12 May, 9:00 AM to 9:10 AM", on the user's clock. */
export function describeAppointment(startTime: string, slotTime: SlotTime, zone: string) {
  const start = clockTime(startTime, zone);
  const end = clockTime(endOf(startTime, slotTime), zone);
  const times = `${timeInWords(start)} to ${timeInWords(end)}`;
  return `${TITLES[calendarOf(slotTime)]}: ${inWords(dayOf(start))}, ${times}`;
}

const clinicVisit = z.object({
  selectedOption: z.object({ value: z.literal('AT_A_PARTNER_CLINIC') }),
  clinic: z.object({ name: z.string() }),
});
const homeVisit = z.object({ address: z.string(), unitNumber: z.string(), postalCode: z.string() });

function describePlace(answer: unknown) {
  const clinic = clinicVisit.safeParse(answer).data?.clinic.name;
  if (clinic) return `Please come to ${clinic}.`;
  const address = Object.values(homeVisit.safeParse(answer).data ?? {}).join(', ');
  return `A nurse comes to ${address || 'your address'}.`;
}

/** How the appointment reaches her, and what to have ready. */
function notesOf(slotTime: SlotTime, phone: string | undefined, place: unknown) {
  const number = phone || 'the phone number in your profile';
  switch (calendarOf(slotTime)) {
    case 'doctor':
      return [`We text the link for the call to ${number} shortly before it starts.`, HAVE_READY];
    case 'pharmacist':
      return [`The pharmacist calls ${number} during this time, for about 2 minutes.`, HAVE_READY];
    case 'nurse':
      return [
        describePlace(place),
        `We text the exact time to ${number}.`,
        "Have your photo ID ready. For a urine sample, please don't use the toilet in the hour before.",
      ];
  }
}

/** The appointments that a user has checked out, by the id of their order. */
export async function appointmentsOf(db: Db, accountId: number) {
  const booked = await db
    .select({
      orderId: orders.id,
      shipping: orders.shipping,
      profile: accounts.profile,
      startTime: bookings.startTime,
      outcome: submissions.outcome,
      answers: submissions.answers,
    })
    .from(bookings)
    .innerJoin(submissions, eq(submissions.id, bookings.submissionId))
    .innerJoin(checkouts, eq(checkouts.id, bookings.checkoutId))
    .innerJoin(orders, eq(orders.id, checkouts.orderId))
    .innerJoin(accounts, eq(accounts.id, orders.accountId))
    .where(and(eq(orders.accountId, accountId), isNotNull(bookings.startTime)));
  return new Map(
    booked.map(({ orderId, shipping, profile, startTime, outcome: { slotTime }, answers }) => {
      const start = startTime ?? '';
      // She may have corrected it since.
      const phone = profile.phoneNumber || shipping.phone;
      const appointment: Appointment = {
        title: TITLES[calendarOf(slotTime)],
        startTime: start,
        endTime: endOf(start, slotTime),
        notes: [
          ...notesOf(slotTime, phone, answers.SAMPLE_COLLECTION_LOCATION?.data),
          'To change the time or cancel, please tell our care team.',
        ],
      };
      return [orderId, appointment];
    }),
  );
}
