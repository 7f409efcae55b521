/** The days that a check-in asks about. */

import { range } from '#/utils/lists';
import { type Day, dayOf, toDay } from '../time/days';
import type { DayMark } from '../tracking/rules/usage';
import type { Tracking } from '../tracking/tracking';
import type { checkIns } from './tables';

/** A check-in is due from this many days without a log, when the status has just lost its protection. */
const DUE_FROM_DAYS = 3;
/** Nobody remembers further back. */
const REMEMBERED_DAYS = 28;

const SETTLED: (DayMark | undefined)[] = ['NEW_PACK', 'TAKEN', 'PLACEBO', 'BREAK', undefined];

const daysOf = ({ methods }: Tracking) => methods.at(-1)?.assessment.days ?? [];

const loggedDays = ({ records, toLocal }: Tracking, codes: string[]) =>
  records.logs
    .filter(({ value }) => codes.includes(value))
    .map(({ activityAt }) => dayOf(toLocal(activityAt)));

/** Past pill days without a log, oldest first. */
function unloggedPills(tracking: Tracking, from: Day) {
  // A pill that was logged and then vomited counts as missed, but needs no question.
  const vomited = loggedDays(tracking, ['ACTIVITY_LOG_VOMITED']);
  // Once she has logged the start of a late pack, there was no pill before it.
  const packStart = tracking.methods.at(-1)?.assessment.packStartsOn ?? tracking.today;
  return daysOf(tracking)
    .filter(({ day, mark }) => day >= from && day < tracking.today && !SETTLED.includes(mark))
    .filter(({ day, mark }) => mark !== 'PACK_LATE' || day >= packStart)
    .map(({ day }) => day)
    .filter((day) => !vomited.includes(day));
}

/** The day on which a new patch was due, if it is overdue and nothing has been logged since. */
export function patchDueOn(tracking: Tracking): Day | undefined {
  const due = daysOf(tracking).findLast(
    ({ mark }) => SETTLED.includes(mark) || mark === 'DUE',
  )?.day;
  if (due === undefined || due === tracking.today) return undefined;
  const logged = loggedDays(tracking, ['ACTIVITY_LOG_PATCH_APPLIED', 'ACTIVITY_LOG_PATCH_OFF']);
  return logged.some((day) => day >= due) ? undefined : due;
}

function unloggedPatchDays(tracking: Tracking, from: Day) {
  const due = patchDueOn(tracking);
  if (due === undefined || due < from) return [];
  return range(due, tracking.today);
}

type CheckIn = typeof checkIns.$inferSelect;

/** The days to ask about, oldest first; none unless a check-in is due. */
export function daysToAsk(tracking: Tracking, last?: CheckIn): Day[] {
  const from = Math.max(toDay(last?.day) ?? 0, tracking.today - REMEMBERED_DAYS);
  const find = tracking.method === 'THE_PILL' ? unloggedPills : unloggedPatchDays;
  const days = find(tracking, from);
  return days.length >= DUE_FROM_DAYS ? days : [];
}
