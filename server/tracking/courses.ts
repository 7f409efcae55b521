/** Divides a user's stored settings and logs into the methods that she used one after the other. */

import { isPill } from '#/constants/methods';
import { dayOf, dayText, type Hours, MINUTE, MS_PER_HOUR, midnight } from '../time/days';
import { clockTime, localDayOf } from '../time/zones';
import { localCourse, type Uses } from './localCourse';
import type { Records } from './records';
import { METHODS, type MethodKey } from './rules/methods';
import { REMOVED } from './rules/placements';
import type { ActivityLog, MethodUse } from './tables';

/** Whether the logs of one count for the other: she may have named the wrong kind of pill at first. */
export const shareLogs = (one: MethodKey, other: MethodKey) =>
  one === other || (isPill(one) && isPill(other));

/** The date on which she saved a setting. */
const savedOn = ({ savedAt, zone }: MethodUse, currentZone: string) =>
  localDayOf(savedAt, zone ?? currentZone);

/** What she changes on the same day, or within these hours of the night, may have been a mistake. */
const NIGHT: Hours = 4;

const isAtOnce = (use: MethodUse, next: MethodUse, zone: string) =>
  localDayOf(use.savedAt, next.zone ?? zone) === savedOn(next, zone) ||
  Date.parse(next.savedAt) - Date.parse(use.savedAt) < NIGHT * MS_PER_HOUR;

/** Whether she has logged a dose or a removal of a method, between choosing it and that time. */
function isUsed({ logs }: Records, [{ method, savedAt }]: Uses, until: string) {
  const [dose] = METHODS[method].logs;
  return logs.some(
    ({ value, updatedAt }) =>
      (value === dose || REMOVED.includes(value)) && updatedAt >= savedAt && updatedAt < until,
  );
}

/**
 * Whether she may have entered a method by mistake, so that it protects nobody after a change: she has logged no dose, and
 * has changed to another method at once, or later chose it again for that.
 */
function isMistake(records: Records, group: Uses, next: Uses | undefined, zone: string) {
  const [{ method, savedAt }] = group;
  const isChangedAtOnce = records.uses.some((use, index, { [index + 1]: after }) => {
    if (use.method !== method || use.savedAt < savedAt || !after) return false;
    return after.method !== method && isAtOnce(use, after, zone);
  });
  return isChangedAtOnce && !isUsed(records, group, next?.[0].savedAt ?? '~');
}

/** The date from which she used a method, as far as she has told us. */
function begunOn(uses: Uses, zone: string) {
  const dates = uses.map(({ startDate }) => startDate ?? '~');
  return [dayText(savedOn(uses[0], zone)), ...dates].sort()[0] ?? '';
}

/**
 * What a saved setting says about the methods before it:
 * - 'goesOn': she goes on with the last one.
 * - 'takesBack': she never used the last one, or went on with the one before it.
 * - 'begins': she begins another method, or the same one anew.
 */
function outcomeOf(use: MethodUse, groups: Uses[], records: Records, zone: string) {
  const { method, startDate, savedAt } = use;
  const [last, before] = groups.slice(-2).reverse();
  if (!last) return 'begins';
  const start = startDate ?? '~';
  const isSamePack = start <= begunOn(last, zone);
  if (last[0].method === method) {
    // Without its start, she doesn't confirm an earlier use that may have been a mistake.
    return isSamePack || !isMistake(records, last, [use], zone) ? 'goesOn' : 'begins';
  }
  if (before && isAtOnce(last[0], use, zone) && !isUsed(records, last, savedAt)) return 'takesBack';
  if (shareLogs(last[0].method, method)) return isSamePack ? 'goesOn' : 'begins';
  const isNow = start === dayText(savedOn(use, zone));
  if (before?.[0].method === method) return isSamePack && !isNow ? 'takesBack' : 'begins';
  const hasLogs = records.logs.some((log) => log.contraceptiveMethodKey === last[0].method);
  return start < begunOn(last, zone) && !hasLogs ? 'takesBack' : 'begins';
}

/** Puts consecutive settings of one method together, without methods that she has taken back. */
function groupUses(records: Records, zone: string) {
  const groups: Uses[] = [];
  for (const use of records.uses) {
    let awaySince: string | undefined;
    let outcome = outcomeOf(use, groups, records, zone);
    while (outcome === 'takesBack') {
      awaySince = groups.pop()?.[0].savedAt;
      outcome = outcomeOf(use, groups, records, zone);
    }
    const last = groups.at(-1);
    if (last && outcome === 'goesOn') {
      for (const other of last) other.method = use.method;
      last.push({ ...use, awaySince });
    } else {
      // A new start that she entered just before may have been a mistake.
      const latest = awaySince ? undefined : last?.slice(1).at(-1);
      const isSure =
        !latest || shareLogs(latest.method, use.method) || !isAtOnce(latest, use, zone);
      if (!isSure && !isUsed(records, [latest], use.savedAt)) last?.pop();
      groups.push([{ ...use }]);
    }
  }
  return groups;
}

/** Her methods in order, each with the time from which it applies. */
export function coursesOf(records: Records, zone: string, now: Date) {
  const courses = groupUses(records, zone).map((group, index, groups) => {
    const [{ method, savedAt, startDate }] = group;
    /** A pill of the other kind that she took on the day on which she begins this one, and before it. */
    const isBeforeStart = ({ contraceptiveMethodKey: key, activityAt }: ActivityLog) =>
      index > 0 &&
      key !== method &&
      activityAt < savedAt &&
      dayText(localDayOf(activityAt, zone)) === startDate;
    const own = records.logs.filter(
      (log) => shareLogs(log.contraceptiveMethodKey, method) && !isBeforeStart(log),
    );
    const allUses = records.uses.filter((use) => shareLogs(use.method, method));
    const at = clockTime(group[0].savedAt, zone);
    return {
      method,
      at,
      isMistake: isMistake(records, group, groups[index + 1], zone),
      ...localCourse(group, own, zone, now, allUses),
    };
  });
  return courses.map((course, index) => {
    const { at } = course;
    const [{ start = dayOf(at) }] = course.settings;
    const before = courses[index - 1];
    if (!before) return { ...course, since: Number.NEGATIVE_INFINITY };
    if (start >= dayOf(at)) return { ...course, since: at };
    // She told us late. Until its start, or her last log, she used the one before.
    const isOther = !shareLogs(before.method, course.method);
    const lastLog = isOther && before.logs.findLast((log) => log.at < at);
    return {
      ...course,
      since: Math.min(at, Math.max(midnight(start), lastLog ? lastLog.at + MINUTE : 0)),
    };
  });
}

export type Course = ReturnType<typeof coursesOf>[number];
