import { eq } from 'drizzle-orm';
import { z } from 'zod';
import type { CheckIn } from '#/store/entities/checkIn/types';
import type { Api } from '../http/api';
import { invalid } from '../http/errors';
import { text } from '../http/schemas';
import { announceChange } from '../notifications/settleReminders';
import { type Day, dayText, midnight } from '../time/days';
import { instantOf } from '../time/zones';
import { activityLogs } from '../tracking/tables';
import { loadTracking, type Tracking } from '../tracking/tracking';
import { daysToAsk, patchDueOn } from './gaps';
import { patchCheckIn, pillCheckIn } from './steps';
import { checkIns } from './tables';

type TrackingCall = Parameters<typeof loadTracking>[0];

const LOG_CODES = {
  THE_PILL: 'ACTIVITY_LOG_PILL_TAKEN',
  THE_PATCH: 'ACTIVITY_LOG_PATCH_APPLIED',
} as const;

const ofMethod = z.object({ contraceptiveMethodKey: text(50) });

const answer = ofMethod.extend({
  selectedOptions: z.array(z.union([text(20), z.int()])).max(100),
});

/** The check-in that is due, if any. */
export async function findCheckIn(call: TrackingCall) {
  const { db, account } = call;
  const method = account.answers?.contraceptiveMethodKey;
  if ((method !== 'THE_PILL' && method !== 'THE_PATCH') || account.answers?.autofill) return;

  const tracking = await loadTracking(call);
  const last = await db.select().from(checkIns).where(eq(checkIns.accountId, account.id)).get();
  const days = daysToAsk(tracking, last);
  const [first] = days;
  return first === undefined ? undefined : { method, tracking, days, first };
}

/** Logs a day at her usual time. */
function logDay(
  { db, account, now, zone }: TrackingCall,
  { methods }: Tracking,
  method: keyof typeof LOG_CODES,
  day: Day,
  isNewPack = false,
) {
  const at = methods.at(-1)?.assessment.days.find((one) => one.day === day)?.dueAt;
  return db.insert(activityLogs).values({
    accountId: account.id,
    value: LOG_CODES[method],
    contraceptiveMethodKey: method,
    activityAt: instantOf(at ?? midnight(day), zone).toISOString(),
    zone,
    updatedAt: now.toISOString(),
    isNewPack,
  });
}

/** Logs a patch on the first day and on each change day since. */
async function logPatches(call: TrackingCall, first: Day) {
  await logDay(call, await loadTracking(call), 'THE_PATCH', first);
  const next = patchDueOn(await loadTracking(call));
  if (next !== undefined && next > first) await logPatches(call, next);
}

export function checkInRoutes(api: Api) {
  api.post('/user-questionnaires', { body: ofMethod }, async (call): Promise<CheckIn> => {
    const due = await findCheckIn(call);
    if (due?.method !== call.body.contraceptiveMethodKey) return { items: [], options: [] };
    const { today, methods } = due.tracking;
    if (due.method === 'THE_PATCH') return patchCheckIn(due.first, today);
    return pillCheckIn(due.days, methods.at(-1)?.assessment.packStartsOn ?? due.first);
  });

  api.post('/user-questionnaires/answer', { body: answer }, async (call) => {
    const { contraceptiveMethodKey, selectedOptions } = call.body;
    if (contraceptiveMethodKey !== call.account.answers?.contraceptiveMethodKey) {
      throw invalid('Your method has changed since this check-in began');
    }
    const due = await findCheckIn(call);
    // An answer that is sent again logs nothing twice.
    if (!due) return {};
    const { today } = due.tracking;

    if (due.method === 'THE_PILL') {
      const taken = due.days.filter((day) => selectedOptions.includes(dayText(day)));
      if (taken.length < new Set(selectedOptions).size) throw invalid('Choose days from the list');
      const [first = today] = taken;
      const isLateStart = due.tracking.days.some(
        ({ day, mark }) => day === first - 1 && mark === 'PACK_LATE',
      );
      for (const day of taken) {
        await logDay(call, due.tracking, 'THE_PILL', day, isLateStart && day === first);
      }
    } else {
      const [days = 0, ...others] = selectedOptions.map(Number);
      if (others.length > 0 || !Number.isInteger(days) || days < 0 || days > due.days.length) {
        throw invalid(`Choose a number of days from 0 to ${due.days.length}`);
      }
      if (days > 0) await logPatches(call, today - days);
    }

    const row = { accountId: call.account.id, day: dayText(today) };
    await call.db
      .insert(checkIns)
      .values(row)
      .onConflictDoUpdate({ target: checkIns.accountId, set: row });
    await announceChange(call, await loadTracking(call));
    return {};
  });
}
