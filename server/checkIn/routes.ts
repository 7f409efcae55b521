import { z } from 'zod';
import type { CheckIn } from '#/records/checkIn';
import type { Api } from '../http/api';
import { invalid } from '../http/errors';
import { instant, optional, text } from '../http/schemas';
import { announceChange } from '../notifications/settleReminders';
import { type Day, dayText, midnight } from '../time/days';
import { instantOf } from '../time/zones';
import { toPastInstant } from '../tracking/routes/activityLogs';
import type { MethodKey } from '../tracking/rules/methods';
import { dayIn } from '../tracking/rules/usage';
import { activityLogs, checkIns } from '../tracking/tables';
import { loadTracking, type Tracking } from '../tracking/tracking';
import { beginsPack, daysToAsk, nextPatchDue } from './gaps';
import { patchCheckIn, pillCheckIn } from './steps';

type TrackingCall = Parameters<typeof loadTracking>[0];

const ofMethod = z.object({ contraceptiveMethodKey: text(50) });

const answer = ofMethod.extend({
  selectedOptions: z.array(z.union([text(20), z.int()])).max(100),
  askedAt: optional(instant()),
});

/** The check-in that is due, if any. */
export function findCheckIn(tracking: Tracking) {
  const days = daysToAsk(tracking);
  const [first] = days;
  const { method } = tracking;
  if (first === undefined || !method) return;
  return { method, tracking, days, first };
}

/** Logs a day at her usual time. */
function logDay(
  { db, account, now, zone }: TrackingCall,
  { methods }: Tracking,
  method: MethodKey,
  day: Day,
  isNewPack = false,
) {
  const at = dayIn(methods.at(-1)?.assessment, day)?.dueAt;
  return db.insert(activityLogs).values({
    accountId: account.id,
    value: method === 'THE_PATCH' ? 'ACTIVITY_LOG_PATCH_APPLIED' : 'ACTIVITY_LOG_PILL_TAKEN',
    contraceptiveMethodKey: method,
    activityAt: instantOf(at ?? midnight(day), zone).toISOString(),
    zone,
    updatedAt: now.toISOString(),
    isNewPack,
    isFromCheckIn: true,
  });
}

/** Logs a patch on the first day and on each change day since. */
async function logPatches(call: TrackingCall, first: Day) {
  await logDay(call, await loadTracking(call), 'THE_PATCH', first);
  const next = nextPatchDue(await loadTracking(call), first);
  if (next !== undefined) await logPatches(call, next);
}

export function checkInRoutes(api: Api) {
  api.post('/user-questionnaires', { body: ofMethod }, async (call): Promise<CheckIn> => {
    const due = findCheckIn(await loadTracking(call));
    if (due?.method !== call.body.contraceptiveMethodKey) return { items: [], options: [] };
    const { today, methods } = due.tracking;
    const { packStartsOn = due.first } = methods.at(-1)?.assessment ?? {};
    const checkIn =
      due.method === 'THE_PATCH'
        ? patchCheckIn(due.first, today)
        : pillCheckIn(due.days, packStartsOn, due.method === 'MINI_PILL');
    return { ...checkIn, askedAt: call.now.toISOString() };
  });

  api.post('/user-questionnaires/answer', { body: answer }, async (call) => {
    const { contraceptiveMethodKey, selectedOptions, askedAt } = call.body;
    if (contraceptiveMethodKey !== call.account.answers?.contraceptiveMethodKey) {
      throw invalid('Your method has changed since this check-in began');
    }
    // Her answer is about the days that she was asked about, also after midnight.
    const asked = { ...call, now: new Date(toPastInstant(askedAt, call.now)) };
    const due = findCheckIn(await loadTracking(asked));
    // An answer that is sent again logs nothing twice.
    if (!due) return {};
    const { method, tracking, days } = due;
    const { today } = tracking;

    // Saved first, because the patches that follow depend on it. The days of a break were not asked about.
    await call.db.insert(checkIns).values(
      days.map((day) => ({
        accountId: call.account.id,
        method,
        firstDay: dayText(day),
        day: dayText(day + 1),
      })),
    );
    if (method === 'THE_PATCH') {
      const [daysAgo = 0, ...others] = selectedOptions.map(Number);
      if (others.length > 0 || !Number.isInteger(daysAgo) || daysAgo < 0 || daysAgo > days.length) {
        throw invalid(`Choose a number of days from 0 to ${days.length}`);
      }
      if (daysAgo > 0) await logPatches(asked, today - daysAgo);
    } else {
      const taken = days.filter((day) => selectedOptions.includes(dayText(day)));
      if (taken.length < new Set(selectedOptions).size) throw invalid('Choose days from the list');
      for (const day of taken) {
        await logDay(asked, tracking, method, day, beginsPack(tracking, day, taken));
      }
    }
    await announceChange(call);
    return {};
  });
}
