/** The days that a check-in asks about. */

import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours } from '../time/days';
import { hasCheckIn, REMEMBERED_DAYS, RESTORED_DAYS } from '../tracking/rules/unanswered';
import { dayIn, isDose, type MethodDay } from '../tracking/rules/usage';
import { isAnsweredOn, type Tracking } from '../tracking/tracking';

/** A check-in is due from this many days without a log, when the status has just lost its protection. */
const DUE_FROM_DAYS = 3;
/** A pill taken late in the evening may be vomited so long after midnight. */
const NIGHT: Hours = 3;
/** It never begins in the middle of a pack, so it may ask a little further back than she remembers. */
const LONGEST_PACK = 24;

const isTaken = ({ mark }: MethodDay) => isDose(mark);
const isSettled = ({ mark }: MethodDay) =>
  mark === undefined || mark === 'PLACEBO' || mark === 'BREAK' || isDose(mark);

const assessmentOf = ({ methods }: Tracking) => methods.at(-1)?.assessment;
const daysOf = (tracking: Tracking) => assessmentOf(tracking)?.days ?? [];

/** The days of these logs, also counted so many hours back. */
const loggedDays = ({ records, toLocal }: Tracking, codes: string[], hoursBack: Hours[] = [0]) =>
  records.logs
    .filter(({ value }) => codes.includes(value))
    .flatMap(({ activityAt }) => hoursBack.map((hours) => dayOf(toLocal(activityAt) - hours)));

/** The first day to ask a pill user about after a long time without logs. */
function rememberedFrom(tracking: Tracking): Day {
  const oldest = tracking.today - REMEMBERED_DAYS;
  const known = daysOf(tracking).findLast((day) => day.day < oldest && isSettled(day));
  return known && oldest - known.day <= LONGEST_PACK ? known.day + 1 : oldest;
}

/** Past pill days without a log, oldest first. */
function unloggedPills(tracking: Tracking) {
  const days = daysOf(tracking);
  // A pill that was logged and then vomited counts as missed, but needs no question. It may have been last evening's.
  const vomited = loggedDays(tracking, ['ACTIVITY_LOG_VOMITED'], [0, NIGHT]);
  // Once she has logged the start of a late pack, there was no pill before it.
  const lastTaken = days.findLast(isTaken)?.day ?? tracking.today;
  const unlogged = days
    .filter((day) => day.day < tracking.today && !isSettled(day))
    .filter(({ day, mark }) => mark !== 'PACK_LATE' || day > lastTaken);
  // What may have been a planned break needs no question until it has become too long.
  const isTooLong = unlogged.some(({ mark }) => mark === 'PACK_LATE');
  return unlogged
    .filter(({ day, mark }) => mark !== 'PAUSE' || (isTooLong && day > lastTaken))
    .map(({ day }) => day)
    .filter((day) => !vomited.includes(day));
}

/** The day on which a new patch was due, if it is overdue and nothing has been logged since. */
function patchDueOn(tracking: Tracking): Day | undefined {
  const due = daysOf(tracking).findLast((day) => isSettled(day) || day.mark === 'DUE')?.day;
  if (due === undefined || due === tracking.today) return undefined;
  const logged = loggedDays(tracking, ['ACTIVITY_LOG_PATCH_APPLIED', 'ACTIVITY_LOG_PATCH_OFF']);
  return logged.some((day) => day >= due) ? undefined : due;
}

/** The first change day after `last` for which she has logged no patch, if it has passed. */
export function nextPatchDue(tracking: Tracking, last: Day): Day | undefined {
  const missed = daysOf(tracking).find(({ day, mark }) => day > last && mark === 'MISSED')?.day;
  const removed = loggedDays(tracking, ['ACTIVITY_LOG_PATCH_OFF']);
  return missed === undefined || removed.includes(missed) ? undefined : missed - 1;
}

/** The days to ask about, oldest first; none unless a check-in is due. */
export function daysToAsk(tracking: Tracking): Day[] {
  const { method, today, records } = tracking;
  if (!method || !hasCheckIn(method) || records.answers?.autofill) return [];
  const oldest = today - REMEMBERED_DAYS;
  const { unanswered = [], wait } = assessmentOf(tracking) ?? {};
  const isNew = (day: Day) => !isAnsweredOn(records, method, day);

  if (method === 'THE_PATCH') {
    const starts = unanswered.filter((day) => !unanswered.includes(day - 1));
    const open = starts.findLast((day) => today - day >= RESTORED_DAYS) ?? starts[0];
    const due = open ?? patchDueOn(tracking) ?? today;
    const isDue = open !== undefined || (today - due >= DUE_FROM_DAYS && isNew(due));
    return isDue && due >= oldest - LONGEST_PACK ? range(due, today) : [];
  }
  const from = Math.max(rememberedFrom(tracking), wait ? wait.until + 1 : 0);
  const unlogged = unloggedPills(tracking).filter((day) => day >= from && isNew(day));
  const days = [...unanswered, ...unlogged];
  return unanswered.length > 0 || days.length >= DUE_FROM_DAYS ? days.sort((a, b) => a - b) : [];
}

/** Whether a day's pill is the first that she took of a pack that was due. */
export function beginsPack(tracking: Tracking, day: Day, taken: Day[]) {
  const isLate = (one?: MethodDay) => one?.mark === 'PACK_LATE';
  const days = daysOf(tracking);
  const before = days.findLast(
    (past) => past.day < day && (!isLate(past) || taken.includes(past.day)),
  );
  return isLate(dayIn(assessmentOf(tracking), day)) && !taken.includes(before?.day ?? day);
}
