import { eq } from 'drizzle-orm';
import { z } from 'zod';
import type { ActivityLog as LogResponse } from '#/records/activityLogs';
import { hasProducts } from '../../actionPlans/buttons';
import { isOwnRow } from '../../db/queries';
import type { Api, Call, WriteCall } from '../../http/api';
import { invalid, notFound } from '../../http/errors';
import { searchHistory } from '../../http/history';
import { pageOf } from '../../http/paging';
import { idParams, instant, optional, pageQuery, queryList, text } from '../../http/schemas';
import { isUlipristal } from '../../medical/services/emergencyContraception';
import { announceChange } from '../../notifications/settleReminders';
import { ordersOf } from '../../orders/orders';
import { addDays, type Day, dayOf } from '../../time/days';
import { clockTime, localDayOf } from '../../time/zones';
import { findCurrentUse } from '../records';
import { EMERGENCY_DAYS, findLoggedPill } from '../rules/emergency';
import { isWeakenedOn } from '../rules/medicines';
import { type ActivityCode, activityOf, isActivityCode, PERIOD_CODES } from '../rules/methods';
import { noticesFor } from '../rules/notices';
import { hasTime } from '../rules/usage';
import { type ActivityLog, activityLogs } from '../tables';
import { loadTracking, medicinesOf, type Tracking, viewQuery } from '../tracking';

/** How far a phone's clock may be ahead of the server's. */
const CLOCK_SKEW_MS = 5 * 60_000;

/** How long an injection, implant or IUD can last: the log sheet offers up to 29 years. */
export const MAX_MONTHS = 29 * 12;

const MEASURES: Partial<Record<ActivityCode, { unit: string; max: number; hint: string }>> = {
  ACTIVITY_LOG_WEIGHT: { unit: 'kg', max: 500, hint: 'Enter your weight in kilograms, like 58.5' },
  ACTIVITY_LOG_WATER: { unit: 'l', max: 20, hint: 'Enter how much you drank in litres, like 1.5' },
};

const HEALTH_CODES: readonly string[] = [...Object.keys(MEASURES), 'ACTIVITY_LOG_SLEEP'];

const activityAt = optional(instant('Choose when it happened'));

const searchQuery = pageQuery.extend({
  q: optional(text(200)),
  values: queryList(text(100)),
  startDateTime: optional(instant()),
  endDateTime: optional(instant()),
});

const newLog = z.object({
  value: z.custom<ActivityCode>(isActivityCode, 'Choose what you want to log'),
  activityAt,
  isNewPack: optional(z.boolean()),
  // 0 means that the question was not asked.
  isFirstDayPeriod: optional(z.literal([0, 1, 2, 3])),
  isUlipristal: optional(z.boolean()),
  isSamePill: optional(z.boolean()),
  isNewOne: optional(z.boolean()),
  isPlacebo: optional(z.boolean()),
  // In months, of which a week is a quarter.
  duration: optional(z.number().multipleOf(0.25).min(0).max(MAX_MONTHS)),
  note: optional(text()),
  data: optional(z.object({ inputValue: optional(z.union([text(20), z.number()])) })),
});

const logChanges = z.object({ activityAt, note: text().nullish() });

const plannedLog = z.object({
  activityAt,
  selectedOptions: z.array(text(100)).max(50).default([]),
});

function toMeasures(value: ActivityCode, input: string): string[] {
  if (value === 'ACTIVITY_LOG_SLEEP') {
    const [, hours, minutes] = input.match(/^([01]?\d|2[0-3]):([0-5]\d)$/) ?? [];
    if (!hours) throw invalid('Choose how long you slept');
    return [`${Number(hours)} h ${Number(minutes)} min`];
  }
  if (value === 'ACTIVITY_LOG_MEDICATION') throw invalid('Choose a medication');
  const measure = MEASURES[value];
  if (!measure) return [];
  const amount = Number(input.replace(',', '.'));
  if (!(amount > 0 && amount <= measure.max)) throw invalid(measure.hint);
  return [`${amount} ${measure.unit}`];
}

/** Defaults to now, and rejects a time in the future. */
export function toPastInstant(at: string | undefined, now: Date) {
  const aheadMs = at ? Date.parse(at) - now.getTime() : 0;
  if (aheadMs > CLOCK_SKEW_MS) throw invalid("That is still to come. Log it once it's done");
  return at && aheadMs <= 0 ? at : now.toISOString();
}

/** Exactly midnight means that only the day was given, but on the current day it is a time. */
function keepMidnight(at: string, { now, zone }: { now: Date; zone: string }) {
  const local = clockTime(at, zone);
  const isTime = !hasTime({ at: local }) && dayOf(local) === localDayOf(now, zone);
  return isTime ? new Date(Date.parse(at) + 1000).toISOString() : at;
}

/** The ids of the logs that start the current pack and the current period. */
function currentStartIds({ records, periods }: Tracking) {
  const [pack] = records.logs
    .filter(({ isNewPack }) => isNewPack)
    .sort((a, b) => b.activityAt.localeCompare(a.activityAt));
  return [pack?.id, periods.at(-1)?.id];
}

export function toLogResponse(
  log: ActivityLog,
  tracking: Tracking,
): Omit<LogResponse, '$activityAtText'> {
  const [label, icon] = activityOf(log);
  const isCurrentStart = currentStartIds(tracking).includes(log.id);
  return {
    id: log.id,
    value: log.value,
    label,
    icon,
    data: log.measures.map((name) => ({ name })),
    activityAt: log.activityAt,
    updatedAt: log.notedAt ?? log.updatedAt,
    note: log.note,
    isNewPack: log.isNewPack || isCurrentStart,
    contraceptiveMethodKey: log.contraceptiveMethodKey,
    // The start of an earlier pack can be deleted but not moved.
    notAllowedPermissions: log.isNewPack && !isCurrentStart ? ['EDIT'] : [],
  };
}

/** After the first pill of a pack has moved to another day, one pill a day stays logged. */
async function keepOtherPills(
  { db, account }: WriteCall,
  { records, toLocal, today }: Tracking,
  first: ActivityLog,
  newDay: Day,
) {
  const oldDay = dayOf(toLocal(first.activityAt));
  // The pack started earlier, but the pill of the original day was still taken. Today's may not be.
  if (newDay < oldDay && oldDay < today) {
    const copy = { ...first, id: undefined, isNewPack: false, isFirstDayPeriod: null, note: '' };
    await db.insert(activityLogs).values(copy);
  }
  if (newDay > oldDay) {
    // It takes the place of the pill that is logged for that day.
    const replaced = records.logs.find(
      ({ value, isNewPack, activityAt: at }) =>
        value === first.value && !isNewPack && dayOf(toLocal(at)) === newDay,
    );
    if (replaced) {
      await db.delete(activityLogs).where(isOwnRow(activityLogs, account.id, replaced.id));
    }
  }
}

/** Whether the ordered emergency pill that reached her in the days before is one with ulipristal, if she has taken none since. */
async function hasOrderedUlipristal({ db, account }: Call, { records }: Tracking, takenAt: string) {
  const since = addDays(new Date(takenAt), -EMERGENCY_DAYS).toISOString();
  const taken = records.logs.filter(({ value }) => value === 'ACTIVITY_LOG_PLAN_B');
  const delivered = (await ordersOf(db, account.id))
    .filter(({ status, dateModified: at }) => status === 'completed' && since < at && at <= takenAt)
    .filter(({ dateModified }) => taken.every(({ activityAt }) => activityAt < dateModified))
    .flatMap(({ items }) => items.map(({ productCode }) => isUlipristal(productCode)));
  return delivered.find((kind) => kind !== undefined);
}

/** An emergency pill that she logs again gets the time of its first log, by which the rules know that it is the same. */
async function timeOf(call: WriteCall & { zone: string; body: z.infer<typeof newLog> }) {
  const { body, now, zone } = call;
  const activityAt = toPastInstant(body.activityAt, now);
  if (body.isSamePill) {
    const { records, toLocal } = await loadTracking(call);
    const logged = records.logs
      .filter(({ value }) => value === body.value && value === 'ACTIVITY_LOG_PLAN_B')
      .map((log) => ({ ...log, at: toLocal(log.activityAt) }));
    const same = findLoggedPill(logged, toLocal(activityAt));
    if (same) return { activityAt: same.activityAt, zone: same.zone };
  }
  return { activityAt: keepMidnight(activityAt, call), zone };
}

/** Removes and returns the log of the morning after, if she says that it is the pill that she now logs on its own day. */
async function takeBackLateLog(call: WriteCall & { zone: string; body: z.infer<typeof newLog> }) {
  const { db, body, now } = call;
  if (!body.isSamePill || body.value !== 'ACTIVITY_LOG_PILL_TAKEN') return undefined;
  const { records, toLocal } = await loadTracking(call);
  const nextDay = dayOf(toLocal(toPastInstant(body.activityAt, now))) + 1;
  const [late] = records.logs
    .filter(({ value, activityAt: at }) => value === body.value && dayOf(toLocal(at)) === nextDay)
    .sort((a, b) => a.activityAt.localeCompare(b.activityAt));
  if (late) await db.delete(activityLogs).where(eq(activityLogs.id, late.id));
  return late;
}

const addition = { body: newLog, query: viewQuery, creates: activityLogs };

export function activityLogRoutes(api: Api) {
  api.get('/activity-logs', { query: searchQuery }, async (call) => {
    const { q, values, startDateTime, endDateTime } = call.query;
    const tracking = await loadTracking(call);
    const found = searchHistory(
      tracking.records.logs.filter(({ value }) => values.length === 0 || values.includes(value)),
      { q, from: startDateTime, to: endDateTime },
      (log) => ({
        at: log.activityAt,
        words: [activityOf(log)[0], log.note, ...log.measures],
      }),
    );
    return pageOf(found, call.query).map((log) => toLogResponse(log, tracking));
  });

  api.post('/activity-logs/notification-on-submitting', { body: plannedLog }, async (call) => {
    const selected = call.body.selectedOptions;
    const tracking = await loadTracking(call);
    const { methods, days, emergencyPills, records, toLocal, now } = tracking;
    const current = methods.at(-1);
    if (!current) return [];
    const activityAt = toPastInstant(call.body.activityAt, call.now);
    const at = toLocal(activityAt);
    return noticesFor({
      selected,
      at,
      now,
      method: current.method,
      assessment: current.assessment,
      days,
      emergencyPills,
      hasProducts: hasProducts(call.account),
      hasInterferingMedicine: isWeakenedOn(dayOf(now), medicinesOf(records, toLocal)),
      hasOrderedUlipristal: await hasOrderedUlipristal(call, tracking, activityAt),
      sameDay: records.logs
        .map(({ value, activityAt, isNewOne }) => ({
          value,
          at: toLocal(activityAt),
          isNewOne: isNewOne ?? undefined,
        }))
        .filter((log) => dayOf(log.at) === dayOf(at)),
    });
  });

  api.post('/activity-logs', addition, async (call) => {
    const { db, account, body, query, now } = call;
    const { value, isNewPack, duration, note } = body;
    const isPeriodData =
      query.methodKey === 'PERIOD_TRACKER' ||
      PERIOD_CODES.includes(value) ||
      HEALTH_CODES.includes(value);
    const use = isPeriodData ? undefined : await findCurrentUse(db, account);
    const replaced = await takeBackLateLog(call);
    const log = await db
      .insert(activityLogs)
      .values({
        accountId: account.id,
        value,
        contraceptiveMethodKey: use?.method ?? 'PERIOD_TRACKER',
        ...(await timeOf(call)),
        updatedAt: now.toISOString(),
        isNewPack: isNewPack || replaced?.isNewPack,
        isFirstDayPeriod: body.isFirstDayPeriod || null,
        isUlipristal: body.isUlipristal,
        isNewOne: body.isNewOne,
        isPlacebo: body.isPlacebo,
        duration,
        note: note || replaced?.note,
        measures: toMeasures(value, String(body.data?.inputValue ?? '')),
      })
      .returning()
      .get();
    return toLogResponse(log, await announceChange(call));
  });

  api.put('/activity-logs/:id', { params: idParams, body: logChanges }, async (call) => {
    const { db, body, params, now } = call;
    const before = await loadTracking(call);
    const log = before.records.logs.find(({ id }) => id === params.id);
    if (!log) throw notFound('This log');

    const activityAt = body.activityAt ? toPastInstant(body.activityAt, now) : log.activityAt;
    const savedAt = now.toISOString();
    const isMoved = Date.parse(activityAt) !== Date.parse(log.activityAt);
    const changes = {
      activityAt,
      zone: isMoved ? call.zone : log.zone,
      updatedAt: isMoved ? savedAt : log.updatedAt,
      notedAt: isMoved ? null : savedAt,
      note: body.note ?? log.note,
      isFromCheckIn: false,
    };
    const newDay = before.dateOfLog({ ...log, ...changes });
    await db
      .update(activityLogs)
      .set(changes)
      .where(isOwnRow(activityLogs, call.account.id, log.id));
    if (log.isNewPack && log.value === 'ACTIVITY_LOG_PILL_TAKEN') {
      await keepOtherPills(call, before, log, newDay);
    }

    const tracking = await announceChange(call);
    // The log that starts the current period may only move to a day on which the period then starts.
    if (before.periods.at(-1)?.id === log.id && tracking.periods.at(-1)?.first !== newDay) {
      throw invalid(
        "That doesn't fit the other days of your period. Correct the whole cycle under Period Cycle",
      );
    }
    return toLogResponse({ ...log, ...changes }, tracking);
  });

  api.delete('/activity-logs/:id', { params: idParams }, async (call) => {
    const deleted = await call.db
      .delete(activityLogs)
      .where(isOwnRow(activityLogs, call.account.id, call.params.id));
    if (deleted.rowsAffected === 0) throw notFound('This log');
    await announceChange(call);
  });
}
