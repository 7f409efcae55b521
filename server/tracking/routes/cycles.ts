import { inArray } from 'drizzle-orm';
import { z } from 'zod';
import { MAX_PERIOD_DAYS } from '#/constants/trackers';
import type { Cycle } from '#/records/cycles';
import type { Db } from '../../db/store';
import type { Api } from '../../http/api';
import { invalid, notFound } from '../../http/errors';
import { pageOf } from '../../http/paging';
import {
  dayOrInstant,
  idParams,
  optional,
  pageQuery,
  queryFlag,
  text,
  toPastDay,
} from '../../http/schemas';
import { announceChange } from '../../notifications/settleReminders';
import { DAY, type Day, dayOf, dayText, inWords, toDay } from '../../time/days';
import { clockTime, instantOf } from '../../time/zones';
import { areOnePeriod, type Period, type Span, USUAL } from '../rules/cycles';
import { PERIOD_CODES } from '../rules/methods';
import { type ActivityLog, activityLogs, enteredPeriods } from '../tables';
import { loadTracking, type Tracking } from '../tracking';

const BAD_START = 'Choose a day that has come';
const BAD_DURATION = `Choose between 1 and ${MAX_PERIOD_DAYS} days`;

const historyQuery = pageQuery.extend({
  includeCurrentPeriod: queryFlag,
  sortBy: optional(text(20)),
});

const correction = z.object({
  startDate: dayOrInstant(BAD_START),
  duration: z.int(BAD_DURATION).min(1, BAD_DURATION).max(MAX_PERIOD_DAYS, BAD_DURATION),
});

function toCycle({ id, first, last, cycle, lacksPeriod }: Period, { today }: Tracking): Cycle {
  return {
    id,
    periodStartId: id,
    periodStartAt: dayText(first),
    // A cycle lasts until the day before the next one.
    periodEndAt: dayText(cycle === undefined ? today : first + cycle - 1),
    isCurrentPeriod: cycle === undefined,
    cycleLength: cycle ?? 0,
    periodLength: last - first + 1,
    lacksPeriod,
  };
}

function requirePeriod({ periods }: Tracking, id: number) {
  const period = periods.find((candidate) => candidate.id === id);
  if (!period) throw notFound('This cycle');
  return period;
}

const isWithin = (day: Day | undefined, { first, last }: Span) =>
  day !== undefined && day >= first && day <= last;

/** By so many days she corrects the first day of a period. Further away, the whole period moves, with its logs. */
const MAX_CORRECTION = 4;

/** A period's entries and bleeding logs. */
export function recordsOf({ records, dateOfLog }: Tracking, period: Period) {
  const entries = records.enteredPeriods.filter(({ startDate }) =>
    isWithin(toDay(startDate), period),
  );
  const logs = records.logs.filter((log) => {
    const day = dateOfLog(log);
    return PERIOD_CODES.includes(log.value) && isWithin(day, period);
  });
  return { entries, logs };
}

async function deletePeriod(db: Db, tracking: Tracking, period: Period) {
  const { entries, logs } = recordsOf(tracking, period);
  const idsOf = (rows: { id: number }[]) => rows.map(({ id }) => id);
  await db.delete(enteredPeriods).where(inArray(enteredPeriods.id, idsOf(entries)));
  await db.delete(activityLogs).where(inArray(activityLogs.id, idsOf(logs)));
}

export function cycleRoutes(api: Api) {
  api.get('/period-trackers/cycle-history', { query: historyQuery }, async (call) => {
    const { query } = call;
    const tracking = await loadTracking(call);
    const cycles = tracking.periods
      .filter(({ cycle }) => cycle !== undefined || query.includeCurrentPeriod)
      .map((period) => toCycle(period, tracking))
      .reverse();
    const page = pageOf(cycles, query);
    // The chart requests the latest cycles and draws them oldest first.
    if (query.sortBy === 'asc') page.items.reverse();
    return page;
  });

  api.put('/period-trackers/cycles/:id', { params: idParams, body: correction }, async (call) => {
    const { db, account, body } = call;
    const { id } = call.params;
    const tracking = await loadTracking(call);
    const period = requirePeriod(tracking, id);
    const first = toPastDay(body.startDate, call, BAD_START);
    const { logs } = recordsOf(tracking, period);
    const lastLogged = Math.max(...logs.map(tracking.dateOfLog));
    // While she is bleeding, she may have forgotten to log the first days.
    const isUnderWay = tracking.today <= period.last && lastLogged < period.last;
    const hasBegunEarlier = first < period.first && lastLogged - first < USUAL.period[1];
    const isCorrection =
      Math.abs(first - period.first) <= MAX_CORRECTION || (isUnderWay && hasBegunEarlier);
    // The form sends the old length along. If she has only corrected the first day, the days that she logged stay.
    const isEndKept =
      body.duration === period.last - period.first + 1 &&
      isCorrection &&
      first <= period.last &&
      (lastLogged === period.last || lastLogged >= first + body.duration);
    const duration = isEndKept ? lastLogged - first + 1 : body.duration;
    const corrected = { first, last: first + duration - 1 };
    const overlapping = tracking.periods.find(
      (other) => other !== period && areOnePeriod(other, corrected),
    );
    if (overlapping) {
      throw invalid(
        `Another period began on ${inWords(overlapping.first)}. Choose a day further away, or delete that one first`,
      );
    }

    const untilToday = { first, last: Math.min(corrected.last, tracking.today) };
    const isInside = (log: ActivityLog) => isWithin(tracking.dateOfLog(log), untilToday);
    const move = (log: ActivityLog) => {
      const zone = log.zone ?? call.zone;
      const at = clockTime(log.activityAt, zone) + (first - period.first) * DAY;
      const now = clockTime(call.now, zone);
      // On today's date, that time may be still to come.
      const movedTo = dayOf(at) === dayOf(now) ? Math.min(at, now) : at;
      return { ...log, activityAt: instantOf(movedTo, zone).toISOString() };
    };
    // What she has logged for its new days stays there, unless the whole period moves to days that are over.
    const keepsDates =
      logs.every(isInside) ||
      (logs.some(isInside) && (isCorrection || corrected.last > tracking.today));
    const kept = (keepsDates ? logs : logs.map(move)).filter(isInside);
    await deletePeriod(db, tracking, period);
    // The cycle keeps its id, so a log with that id gets a new one.
    const rows = kept.map((log) => ({ ...log, id: log.id === id ? undefined : log.id }));
    if (rows.length > 0) await db.insert(activityLogs).values(rows);
    await db
      .insert(enteredPeriods)
      .values({ id, accountId: account.id, startDate: dayText(first), duration });

    const changed = await announceChange(call);
    // A light day just before it may begin it now, with an id of its own.
    const saved = changed.periods.find((one) => isWithin(first, one));
    return toCycle(saved ?? requirePeriod(changed, id), changed);
  });

  api.delete('/period-trackers/cycles/:id', { params: idParams }, async (call) => {
    const tracking = await loadTracking(call);
    await deletePeriod(call.db, tracking, requirePeriod(tracking, call.params.id));
    await announceChange(call);
  });
}
