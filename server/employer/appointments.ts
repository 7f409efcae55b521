import { and, asc, desc, eq, gt, lte } from 'drizzle-orm';
import { z } from 'zod';
import { APPOINTMENT_STATUSES } from '#/constants/employer';
import type { NfwAppointment } from '#/store/entities/employer/types';
import { isOwnRow } from '../db/queries';
import type { Api, Call, WriteCall } from '../http/api';
import { notFound } from '../http/errors';
import { selectPage } from '../http/paging';
import { pageQuery } from '../http/schemas';
import { isWeekend, midnight } from '../time/days';
import { instantOf, localDayOf } from '../time/zones';
import { employeesOnly } from './access';
import { findService } from './careTree';
import { type AppointmentRow, careAppointments } from './tables';

const NOTICE_DAYS = 3;
const APPOINTMENT_HOUR = 10;

const statusParams = z.object({ type: z.enum(APPOINTMENT_STATUSES) });

const isOwn = ({ account }: Call) => eq(careAppointments.accountId, account.id);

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
  const isWanted = isOwnRow(careAppointments, call.account.id, id);
  const appointment = await call.db.select().from(careAppointments).where(isWanted).get();
  if (!appointment) throw notFound('This appointment');
  return appointment;
}

/** The first working day, after some notice, on which she has no other appointment. */
async function findFreeTime(call: WriteCall, postponedFrom?: string) {
  const { db, now, zone } = call;
  const booked = await db
    .select()
    .from(careAppointments)
    .where(and(isOwn(call), eq(careAppointments.isCancelled, false)));
  const takenDays = new Set(booked.map(({ startTime }) => localDayOf(startTime, zone)));

  const earliest = localDayOf(now, zone) + NOTICE_DAYS;
  let day = postponedFrom ? Math.max(earliest, localDayOf(postponedFrom, zone) + 1) : earliest;
  while (isWeekend(day) || takenDays.has(day)) day += 1;
  const start = midnight(day) + APPOINTMENT_HOUR;
  return { start, startTime: instantOf(start, zone).toISOString() };
}

export async function bookAppointment(call: WriteCall, serviceId: number, conversationId: number) {
  const { start, startTime } = await findFreeTime(call);
  await call.db
    .insert(careAppointments)
    .values({ accountId: call.account.id, serviceId, conversationId, startTime });
  return start;
}

export async function postponeAppointment(call: WriteCall, appointment: AppointmentRow) {
  const { start, startTime } = await findFreeTime(call, appointment.startTime);
  await call.db
    .update(careAppointments)
    .set({ startTime })
    .where(eq(careAppointments.id, appointment.id));
  return start;
}

/** Returns whether the appointment is still upcoming. */
export async function moveToConversation(
  { db, now }: WriteCall,
  { id, isCancelled, startTime }: AppointmentRow,
  conversationId: number,
) {
  await db.update(careAppointments).set({ conversationId }).where(eq(careAppointments.id, id));
  return !isCancelled && startTime > now.toISOString();
}

/** The upcoming appointment that a conversation is about. */
export const findUpcomingIn = ({ db, now }: WriteCall, conversationId: number) =>
  db
    .select()
    .from(careAppointments)
    .where(
      and(
        eq(careAppointments.conversationId, conversationId),
        eq(careAppointments.isCancelled, false),
        gt(careAppointments.startTime, now.toISOString()),
      ),
    )
    .get();

export const cancelAppointment = ({ db }: WriteCall, { id }: AppointmentRow) =>
  db.update(careAppointments).set({ isCancelled: true }).where(eq(careAppointments.id, id));

export function appointmentRoutes(api: Api) {
  const options = { ...employeesOnly, params: statusParams, query: pageQuery };
  api.get('/appointments/categories/:type', options, async (call) => {
    const { db, now, params, query } = call;
    const { startTime, isCancelled } = careAppointments;
    const hasStatus = {
      upcoming: and(eq(isCancelled, false), gt(startTime, now.toISOString())),
      past: and(eq(isCancelled, false), lte(startTime, now.toISOString())),
      cancelled: eq(isCancelled, true),
    }[params.type];
    const listed = db
      .select()
      .from(careAppointments)
      .where(and(isOwn(call), hasStatus))
      .orderBy(params.type === 'upcoming' ? asc(startTime) : desc(startTime));
    return (await selectPage(db, listed.$dynamic(), query)).map(toAppointment);
  });
}
