/*
 * Finds, books and changes the care appointments stored for an account, and lists them to
 * employees a page at a time. A booking takes its start from findFreeTime, which reads her other
 * appointments first, and the new row keeps only the id of the service. The service's title and
 * clinic are looked up in careTree.ts when the row is read. Start times are ISO strings in UTC,
 * whereas days and hours are reckoned in the clinic's zone. Cancelling sets a flag, so cancelled
 * rows stay and can still be listed.
 */
import { and, asc, desc, eq, gt, lte } from 'drizzle-orm';
import { z } from 'zod';
import { APPOINTMENT_STATUSES } from '#/constants/employer';
import type { NfwAppointment } from '#/records/employer';
import { isOwnRow } from '../db/queries';
import type { Api, Call, WriteCall } from '../http/api';
import { notFound } from '../http/errors';
import { selectPage } from '../http/paging';
import { pageQuery } from '../http/schemas';
import { CLINIC_ZONE } from '../medical/slots';
import { type Day, dayOf, inWordsFrom, isWeekend, midnight, timeInWords } from '../time/days';
import { clockTime, instantOf, localDayOf } from '../time/zones';
import { employeesOnly } from './access';
import { findService } from './careTree';
import { type AppointmentRow, careAppointments } from './tables';

const NOTICE_DAYS = 3;
const APPOINTMENT_HOUR = 10;

const statusParams = z.object({ type: z.enum(APPOINTMENT_STATUSES) });

const isOwn = ({ account }: Call) => eq(careAppointments.accountId, account.id);

/**
 * If no service has the stored id, the appointment is still returned, with categoryType and
 * hospital undefined.
 */
function toAppointment({
  id,
  startTime,
  serviceId,
  conversationId,
}: AppointmentRow): NfwAppointment {
  const service = findService(serviceId);
  return {
    id,
    startTime,
    categoryType: service && { value: service.title },
    hospital: service?.clinic,
    conversationId: conversationId ?? undefined,
  };
}

export async function requireOwnAppointment(call: Call, id: number) {
  // The account is part of the condition, so another account's appointment gives the same "not
  // found" as an id that does not exist.
  const isWanted = isOwnRow(careAppointments, call.account.id, id);
  const appointment = await call.db.select().from(careAppointments).where(isWanted).get();
  if (!appointment) throw notFound('This appointment');
  return appointment;
}

/** "Mon 23 Mar at 10:00 AM (Singapore time)": she may read it in another time zone. */
export function timeAtClinic(startTime: string, now: Date) {
  const at = clockTime(startTime, CLINIC_ZONE);
  // Today is also counted in the clinic's zone: at 20:00 UTC on a Sunday it is already Monday in
  // Singapore.
  const day = inWordsFrom(localDayOf(now, CLINIC_ZONE), dayOf(at));
  return `${day} at ${timeInWords(at)} (Singapore time)`;
}

/**
 * The first working day from `wanted` on, after some notice, on which she has no other appointment.
 * Days are those of the clinic.
 */
export async function findFreeTime(call: WriteCall, wanted: Day = 0) {
  const booked = await call.db
    .select()
    .from(careAppointments)
    .where(and(isOwn(call), eq(careAppointments.isCancelled, false)));
  // Cancelled appointments were left out above, so their days are free again. An appointment that
  // is being moved still blocks its own day.
  const takenDays = new Set(booked.map(({ startTime }) => localDayOf(startTime, CLINIC_ZONE)));

  // The notice wins over an earlier wish, and the default of 0 leaves the choice to it. Asked on a
  // Wednesday, the search starts on Saturday, skips the weekend and gives Monday, or Tuesday if
  // she is booked on Monday.
  let day = Math.max(wanted, localDayOf(call.now, CLINIC_ZONE) + NOTICE_DAYS);
  while (isWeekend(day) || takenDays.has(day)) day += 1;
  // Ten o'clock in Singapore is stored as 02:00 UTC, for example 2030-03-25T02:00:00.000Z.
  return instantOf(midnight(day) + APPOINTMENT_HOUR, CLINIC_ZONE).toISOString();
}

export async function bookAppointment(call: WriteCall, serviceId: number, conversationId: number) {
  const startTime = await findFreeTime(call);
  await call.db
    .insert(careAppointments)
    .values({ accountId: call.account.id, serviceId, conversationId, startTime });
  return startTime;
}

/**
 * Comparing text works because toISOString gives strings of one format and length in UTC, whose
 * alphabetical order is their order in time. A start time in another format would break this and
 * the filters of the route below.
 */
export const isUpcoming = ({ now }: WriteCall, { isCancelled, startTime }: AppointmentRow) =>
  !isCancelled && startTime > now.toISOString();

/** The appointment that a conversation is about. */
export const findAppointmentIn = ({ db }: WriteCall, conversationId: number) =>
  db
    .select()
    .from(careAppointments)
    .where(eq(careAppointments.conversationId, conversationId))
    .orderBy(asc(careAppointments.isCancelled), desc(careAppointments.startTime))
    .get();

/**
 * The row is chosen by its id alone, so the caller must already know that it belongs to her.
 * Drizzle sends the update only when the result is awaited.
 */
export const changeAppointment = (
  { db }: WriteCall,
  { id }: AppointmentRow,
  changes: Partial<Pick<AppointmentRow, 'startTime' | 'isCancelled' | 'conversationId'>>,
) => db.update(careAppointments).set(changes).where(eq(careAppointments.id, id));

export function appointmentRoutes(api: Api) {
  const options = { ...employeesOnly, params: statusParams, query: pageQuery };
  api.get('/appointments/categories/:type', options, async (call) => {
    const { db, now, params, query } = call;
    const { startTime, isCancelled } = careAppointments;
    // All three conditions are built and the type picks one. An appointment that starts at this
    // very moment counts as past, in line with isUpcoming.
    const hasStatus = {
      upcoming: and(eq(isCancelled, false), gt(startTime, now.toISOString())),
      past: and(eq(isCancelled, false), lte(startTime, now.toISOString())),
      cancelled: eq(isCancelled, true),
    }[params.type];
    // Upcoming ones start with the nearest, the other two lists with the latest.
    const listed = db
      .select()
      .from(careAppointments)
      .where(and(isOwn(call), hasStatus))
      .orderBy(params.type === 'upcoming' ? asc(startTime) : desc(startTime));
    return (await selectPage(db, listed.$dynamic(), query)).map(toAppointment);
  });
}
