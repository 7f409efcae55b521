import { and, eq, gt, gte, inArray, isNotNull, isNull, ne, or } from 'drizzle-orm';
import { z } from 'zod';
import type { AppointmentDate } from '#/records/medical';
import { range } from '#/utils/lists';
import { isOwnRow } from '../db/queries';
import type { Api, Call, WriteCall } from '../http/api';
import { invalid, notFound } from '../http/errors';
import { day, id, idParams, instant, toLocalDay } from '../http/schemas';
import { checkoutUrlOf, createCheckout } from '../shop/checkouts';
import { checkouts } from '../shop/tables';
import { addHours, addMinutes, type Day, dayText } from '../time/days';
import { localDayOf } from '../time/zones';
import { appointmentsOf, describeAppointment } from './appointments';
import { calendarOf, endOf, slotsOn } from './slots';
import { bookings, type Submission, submissions } from './tables';

const MAX_WINDOW_DAYS = 100;
/** The booking page asks her to check out within ten minutes. */
const HOLD_MINUTES = 10;

const ofSubmission = z.object({ userQuestionnaireId: id });
const datesQuery = ofSubmission.extend({ startTime: day(), endTime: day() });
const timesQuery = ofSubmission.extend({ date: day() });
const booking = ofSubmission.extend({ startTime: instant().nullable() });

type Period = { startTime: string; endTime: string };

const overlaps = (one: Period, other: Period) =>
  one.startTime < other.endTime && one.endTime > other.startTime;

async function requireSubmission({ db, account }: Call, submissionId: number) {
  const submission = await db
    .select()
    .from(submissions)
    .where(isOwnRow(submissions, account.id, submissionId))
    .get();
  if (!submission) throw notFound('This questionnaire');
  return submission;
}

/**
 * Returns a function that lists a day's slots that are neither checked out nor on hold, and at which
 * she has no other appointment. What she holds herself is free for her: she may have left its
 * checkout by mistake. Nor does it list any that comes too late to help her.
 */
async function readFreeSlots(call: Call, { outcome, createdAt }: Submission) {
  const { slotTime, helpsForHours } = outcome;
  const now = call.now.toISOString();
  const booked = await call.db
    .select({ startTime: bookings.startTime })
    .from(bookings)
    .innerJoin(checkouts, eq(checkouts.id, bookings.checkoutId))
    .where(
      and(
        eq(bookings.calendar, calendarOf(slotTime)),
        gte(bookings.startTime, now),
        or(
          isNotNull(checkouts.orderId),
          and(gt(bookings.heldUntil, now), ne(checkouts.accountId, call.account.id)),
        ),
      ),
    );
  const taken = new Set(booked.map(({ startTime }) => startTime));
  const hers = [...(await appointmentsOf(call.db, call.account.id)).values()];
  const freeSlotsOn = (onDay: Day) =>
    slotsOn(onDay, slotTime, call).filter(
      ({ startTime, endTime }) =>
        !taken.has(startTime) && !hers.some((other) => overlaps(other, { startTime, endTime })),
    );
  if (!helpsForHours) return freeSlotsOn;

  // Those that may help are only offered once none is left that surely does.
  const today = localDayOf(call.now, call.zone);
  const [first] = range(today, today + 7).flatMap(freeSlotsOn);
  const ends = helpsForHours.map((hours) => addHours(new Date(createdAt), hours).toISOString());
  const end = ends.find((each) => each >= (first?.startTime ?? '')) ?? '';
  return (onDay: Day) => freeSlotsOn(onDay).filter(({ startTime }) => startTime <= end);
}

/** Requires a free slot, and deletes earlier checkouts of it: hers, and one whose hold has ended. */
async function takeSlot(call: WriteCall, submission: Submission, startTime: string | null) {
  if (!startTime) {
    if (submission.outcome.booking) throw invalid('Please choose a time');
    return;
  }
  const freeSlotsOn = await readFreeSlots(call, submission);
  const slots = freeSlotsOn(toLocalDay(startTime, call.zone));
  const slot = slots.find((each) => each.startTime === startTime);
  if (!slot) throw invalid('This slot is no longer available', 'slot_taken');

  const calendar = calendarOf(submission.outcome.slotTime);
  const held = await call.db
    .select({ booking: bookings, submission: submissions })
    .from(bookings)
    .innerJoin(submissions, eq(submissions.id, bookings.submissionId))
    .innerJoin(checkouts, eq(checkouts.id, bookings.checkoutId))
    .where(isNull(checkouts.orderId));
  const replaced = held.filter(
    ({ booking, submission: { accountId, outcome } }) =>
      booking.startTime !== null &&
      (booking.calendar === calendar || accountId === call.account.id) &&
      overlaps(slot, {
        startTime: booking.startTime,
        endTime: endOf(booking.startTime, outcome.slotTime),
      }),
  );
  const ids = replaced.map(({ booking }) => booking.checkoutId);
  await call.db.delete(checkouts).where(inArray(checkouts.id, ids));
}

/** Booking again keeps the same checkout, and moves the appointment until she has checked out. */
async function book(call: WriteCall, submission: Submission, startTime: string | null) {
  const { db, account, origin, zone, now } = call;
  const { slotTime, items, shippingFee } = submission.outcome;
  const ofThis = eq(bookings.submissionId, submission.id);
  const earlier = await db
    .select({ id: checkouts.id, orderId: checkouts.orderId, startTime: bookings.startTime })
    .from(bookings)
    .innerJoin(checkouts, eq(checkouts.id, bookings.checkoutId))
    .where(ofThis)
    .get();
  const heldUntil = addMinutes(now, HOLD_MINUTES).toISOString();
  if (earlier?.startTime === startTime) {
    await db.update(bookings).set({ heldUntil }).where(ofThis);
    return checkoutUrlOf(origin, earlier.id);
  }
  if (earlier?.orderId) throw invalid('You have already checked out this booking');

  await takeSlot(call, submission, startTime);
  const note = startTime && describeAppointment(startTime, slotTime, zone);
  if (earlier) {
    await db.update(bookings).set({ startTime, heldUntil }).where(ofThis);
    await db.update(checkouts).set({ note }).where(eq(checkouts.id, earlier.id));
    return checkoutUrlOf(origin, earlier.id);
  }

  const bill = { accountId: account.id, items, shippingFee, note };
  const checkout = await createCheckout(db, origin, bill);
  await db.insert(bookings).values({
    submissionId: submission.id,
    checkoutId: checkout.id,
    calendar: calendarOf(slotTime),
    startTime,
    heldUntil,
  });
  return checkout.checkoutURL;
}

export function bookingRoutes(api: Api) {
  api.get('/bookings/available-dates', { query: datesQuery }, async (call) => {
    const { query, zone } = call;
    const submission = await requireSubmission(call, query.userQuestionnaireId);
    const [first, last] = [toLocalDay(query.startTime, zone), toLocalDay(query.endTime, zone)];
    if (last < first || last - first > MAX_WINDOW_DAYS) throw invalid('Please check the dates');
    const freeSlotsOn = await readFreeSlots(call, submission);
    return range(first, last + 1).map(
      (each): AppointmentDate => ({
        date: dayText(each),
        canBooking: freeSlotsOn(each).length > 0,
      }),
    );
  });

  api.get('/bookings/available-times', { query: timesQuery }, async (call) => {
    const submission = await requireSubmission(call, call.query.userQuestionnaireId);
    const freeSlotsOn = await readFreeSlots(call, submission);
    return freeSlotsOn(toLocalDay(call.query.date, call.zone));
  });

  api.post('/bookings/appointments', { body: booking }, async (call) => {
    const submission = await requireSubmission(call, call.body.userQuestionnaireId);
    return { checkoutURL: await book(call, submission, call.body.startTime) };
  });

  api.get('/bookings/dont-see-slot/:id', { params: idParams }, async (call) => {
    const { isSentDontSeeSlot } = await requireSubmission(call, call.params.id);
    return { isSentDontSeeSlot };
  });

  api.post('/bookings/dont-see-slot/:id', { params: idParams }, async (call) => {
    const submission = await requireSubmission(call, call.params.id);
    await call.db
      .update(submissions)
      .set({ isSentDontSeeSlot: true })
      .where(eq(submissions.id, submission.id));
  });
}
