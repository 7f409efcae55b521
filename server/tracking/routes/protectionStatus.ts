import type { ProtectionStatus, ProtectionStatusAnswer } from '#/records/protectionStatuses';
import { daysToAsk } from '../../checkIn/gaps';
import type { Api } from '../../http/api';
import { dayOrInstant, toLocalDay } from '../../http/schemas';
import { hasReminders } from '../../notifications/dueReminders';
import type { Day } from '../../time/days';
import { markLabel } from '../rules/calendar';
import { USE_CONDOMS } from '../rules/condoms';
import { LONG_ABSENCE } from '../rules/cycles';
import { NOT_RATED, toPeriodStatus } from '../rules/periodStatus';
import { toProtectionStatus } from '../rules/protection';
import { dayIn, inLines } from '../rules/usage';
import {
  isPeriodView,
  isRemoved,
  loadTracking,
  methodOn,
  type Tracking,
  viewQuery,
} from '../tracking';

/** The app takes a record with one key for a new headline, and would keep today's other lines. */
const NO_STATUS = { status: { value: 'NONE' }, upperStatus: '' } as const;

const ON_PAST_DAYS =
  'This is how you stood on that day. Something is missing or wrong? Log it for this day, and everything after it is worked out anew.';

/** Who tracks both sees one of them at a time, so her periods must not hide what her method asks for. */
function withMethodStep(status: ProtectionStatus, tracking: Tracking): ProtectionStatus {
  const { methods, now, today } = tracking;
  const current = methods.at(-1);
  // She knows that she has had it removed, and may want to become pregnant.
  if (!current || isRemoved(current)) return status;
  const { days, verdict } = current.assessment;
  const { protection, headline, note = headline, isPending, advice } = verdict;
  if (protection === 'NONE') return status;
  // Yesterday's pill can still be due. An injection is due for weeks, and has no reminder.
  const isDue = hasReminders(current.method)
    ? days.slice(-2).some((day) => day.askedSince && !day.isEnding && (day.dueAt ?? now) <= now)
    : isPending;
  if (protection === 'PROTECTED' && !isDue) return status;
  const rating = status.message ?? NOT_RATED;
  // Both can name the pregnancy test.
  const steps = advice.filter((step) => !rating.message?.includes(step));
  return {
    ...status,
    // Before her next pill is due, only the condoms count.
    shortMessage: isDue || headline === USE_CONDOMS ? headline : note,
    message: { ...rating, message: inLines(steps, rating.message) },
    question: statusOn(today, tracking, false).question,
  };
}

/** The status on a day. Only today's carries advice on what to do. */
function statusOn(day: Day, tracking: Tracking, isAboutPeriods: boolean): ProtectionStatus {
  const { periods, expected, spotting, today } = tracking;
  if (isAboutPeriods) {
    const isSpotting = spotting.includes(day);
    const status =
      expected && toPeriodStatus(day, periods, expected, tracking.hormonesOn(day), isSpotting);
    if (day === today) return withMethodStep(status ?? NO_STATUS, tracking);
    if (!status?.message || day > today) return status ?? NO_STATUS;
    return { ...status, message: { ...status.message, message: ON_PAST_DAYS } };
  }
  const current = methodOn(tracking, day);
  if (!current || tracking.method === undefined) return NO_STATUS;
  const { method, assessment } = current;
  if (day >= today) {
    const status = toProtectionStatus(assessment.verdict, method);
    return daysToAsk(tracking).length > 0 ? { ...status, question: 'CHECK_IN' } : status;
  }
  const found = dayIn(assessment, day);
  const verdict = {
    protection: found?.protection ?? 'NONE',
    headline: (found && markLabel(method, found)) ?? 'Nothing logged',
    advice: [ON_PAST_DAYS],
  };
  return toProtectionStatus(verdict, method);
}

/** The place of a day in its pack or cycle. */
function progressOn(day: Day, tracking: Tracking, isAboutPeriods: boolean) {
  const none = { days: 0, totalDays: 0 };
  if (!isAboutPeriods) {
    return dayIn(methodOn(tracking, day)?.assessment, day)?.progress ?? none;
  }
  const period = tracking.periods.findLast(({ first }) => first <= day);
  if (!period || !tracking.expected) return none;
  const days = day - period.first + 1;
  if (days > LONG_ABSENCE) return none;
  const { next, cycle } = tracking.expected;
  const planned = Number.isFinite(next) ? next - period.first : cycle;
  return { days, totalDays: Math.max(days, period.cycle ?? planned) };
}

export function protectionStatusRoutes(api: Api) {
  api.get(
    '/protection-status',
    { query: viewQuery },
    async (call): Promise<ProtectionStatusAnswer> => {
      const tracking = await loadTracking(call);
      return {
        protectionStatus: statusOn(tracking.today, tracking, isPeriodView(call)),
        myProgress: progressOn(tracking.today, tracking, isPeriodView(call)),
      };
    },
  );

  api.get(
    '/protection-status/upper',
    { query: viewQuery.extend({ date: dayOrInstant() }) },
    async (call): Promise<ProtectionStatusAnswer> => {
      const day = toLocalDay(call.query.date, call.zone);
      const tracking = await loadTracking(call);
      return {
        protectionStatus: statusOn(day, tracking, isPeriodView(call)),
        myProgress: progressOn(Math.min(day, tracking.today), tracking, isPeriodView(call)),
      };
    },
  );

  api.get('/journey/progress', { query: viewQuery }, async (call) => {
    const tracking = await loadTracking(call);
    const { days, totalDays } = progressOn(tracking.today, tracking, isPeriodView(call));
    return { current: days, total: totalDays };
  });
}
