/**
 * Vomiting while on the pill or the mini-pill.
 *
 * Sources: US Selected Practice Recommendations for Contraceptive Use 2024 (SPR), and the UK Faculty of
 * Sexual and Reproductive Healthcare (FSRH) for the time that a pill needs.
 */

import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours, inWords } from '../../time/days';
import { hasTime, steps, type Usage, type Weakening } from './usage';

/** FSRH: a pill vomited within 3 hours counts as not taken. */
export const VOMITING_WINDOW: Hours = 3;
/**
 * SPR: vomiting that goes on for 48 hours ends the protection, whenever the pills were taken. It goes on for longer
 * than from the first log to the last, so three evenings in a row count.
 */
const LONG_ILLNESS_HOURS: Hours = 42;
/** An illness that reaches into the break counts once it covers this many active pills. */
const PILLS_AT_RISK = 2;
/** Logs up to this many days apart are one illness, since she may not log every day of it. */
const SAME_ILLNESS_DAYS = 2;
/** SPR: the mini-pill needs condoms for two days after the vomiting has stopped. */
const MINI_PILL_CONDOM_DAYS = 2;

export const vomitingLogs = ({ logs }: Usage) =>
  logs.filter(({ value }) => value === 'ACTIVITY_LOG_VOMITED');

/** Whether a pill taken at that time was vomited. A log without a time cancels no pill. */
export const isVomited = (takenAt: Hours, sickAt: Hours[]) =>
  sickAt.some((at) => hasTime({ at }) && at >= takenAt && at - takenAt < VOMITING_WINDOW);

/** The days on which vomiting ends the protection, each with the last time that she was sick. */
export function sickDaysOf(
  usage: Usage,
  vomitedPills: { at: Hours }[],
  isPillDay: (day: Day) => boolean,
) {
  const sickDays = new Map<Day, Hours>();
  let began = Number.NEGATIVE_INFINITY;
  let lastDay = Number.NEGATIVE_INFINITY;
  for (const log of vomitingLogs(usage)) {
    const day = dayOf(log.at);
    if (day - lastDay > SAME_ILLNESS_DAYS) began = log.at;
    lastDay = day;
    const until = hasTime(log) ? log.at : log.at + 23;
    // SPR: a second mini-pill doesn't make up for a vomited one.
    const lostMiniPill =
      usage.method === 'MINI_PILL' &&
      vomitedPills.some(({ at }) => at <= until && began - at < VOMITING_WINDOW);
    const days = range(dayOf(began), day + 1);
    const isLong =
      days.length > 2 &&
      until - began >= LONG_ILLNESS_HOURS &&
      days.filter(isPillDay).length >= PILLS_AT_RISK;
    if (lostMiniPill || isLong) sickDays.set(day, until);
  }
  return sickDays;
}

/** Without a time, it is unknown whether that day's mini-pill was vomited. */
export function weakenedByVomiting(usage: Usage): Weakening[] {
  const untimed = vomitingLogs(usage).filter(
    (log) => usage.method === 'MINI_PILL' && !hasTime(log),
  );
  return untimed.map(({ at }) => {
    const from = dayOf(at);
    const until = from + MINI_PILL_CONDOM_DAYS;
    return {
      from,
      until,
      advice: steps(
        `Use condoms until ${inWords(until)} if you were sick within ${VOMITING_WINDOW} hours of your pill on ${inWords(from)}.`,
        'Know when you were sick? Delete that log in your log history, and log it again with its time.',
      ),
    };
  });
}
