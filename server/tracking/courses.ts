/** Divides a user's stored settings and logs into the methods that she used one after the other. */

import { isPill } from '#/constants/methods';
import { dayOf, dayText, MINUTE, midnight } from '../time/days';
import { clockTime, localDayOf } from '../time/zones';
import { localCourse, type Uses } from './localCourse';
import type { Records } from './records';
import { METHODS, type MethodKey } from './rules/methods';
import { REMOVED } from './rules/placements';
import type { MethodUse } from './tables';

/** Whether the logs of one count for the other: she may have named the wrong kind of pill at first. */
export const shareLogs = (one: MethodKey, other: MethodKey) =>
  one === other || (isPill(one) && isPill(other));

/** The date on which she saved a setting. */
const savedOn = ({ savedAt, zone }: MethodUse, currentZone: string) =>
  localDayOf(savedAt, zone ?? currentZone);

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
 * has changed to another method on the day on which she entered it, or later chose it again for that.
 */
function isMistake(records: Records, group: Uses, next: Uses | undefined, zone: string) {
  const [{ method, savedAt }] = group;
  const isChangedAtOnce = records.uses.some((use, index, { [index + 1]: after }) => {
    if (use.method !== method || use.savedAt < savedAt || !after) return false;
    return after.method !== method && savedOn(use, zone) === savedOn(after, zone);
  });
  return isChangedAtOnce && !isUsed(records, group, next?.[0].savedAt ?? '~');
}

/** Puts consecutive settings of one method together, without methods that she has taken back. */
function groupUses(records: Records, zone: string) {
  const { uses, logs } = records;
  const groups: Uses[] = [];

  /** The date from which she used a method, as far as she has told us. */
  function begunOn([use]: Uses) {
    const chosenOn = dayText(savedOn(use, zone));
    return use.startDate && use.startDate < chosenOn ? use.startDate : chosenOn;
  }

  /** She goes on with the method before the last one, or has never used the last one. */
  function isTakenBack(use: MethodUse) {
    const { method, startDate, savedAt } = use;
    const last = groups.at(-1);
    if (!last || last[0].method === method) return false;
    // What she changes on the same day may have been a mistake.
    const isSameDay = savedOn(last[0], zone) === savedOn(use, zone);
    if (groups.length > 1 && isSameDay && !isUsed(records, last, savedAt)) return true;
    if (!startDate || shareLogs(last[0].method, method)) return false;
    if (groups.at(-2)?.[0].method === method) return startDate <= begunOn(last);
    const hasLogs = logs.some((log) => log.contraceptiveMethodKey === last[0].method);
    return startDate < begunOn(last) && !hasLogs;
  }

  for (const use of uses) {
    const { method, startDate } = use;
    let awaySince: string | undefined;
    while (isTakenBack(use)) awaySince = groups.pop()?.[0].savedAt;
    const last = groups.at(-1);
    const isSamePack = last && startDate !== null && startDate <= begunOn(last);
    // Without its start, she doesn't confirm an earlier use that may have been a mistake.
    const isSame =
      last?.[0].method === method && (isSamePack || !isMistake(records, last, [use], zone));
    if (last && (isSame || (isSamePack && shareLogs(last[0].method, method)))) {
      for (const other of last) other.method = method;
      last.push({ ...use, awaySince });
    } else {
      groups.push([{ ...use }]);
    }
  }
  return groups;
}

/** Her methods in order, each with the time from which it applies. */
export function coursesOf(records: Records, zone: string, now: Date) {
  const courses = groupUses(records, zone).map((group, index, groups) => {
    const [{ method }] = group;
    const own = records.logs.filter((log) => shareLogs(log.contraceptiveMethodKey, method));
    const at = clockTime(group[0].savedAt, zone);
    return {
      method,
      at,
      isMistake: isMistake(records, group, groups[index + 1], zone),
      ...localCourse(group, own, zone, now),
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
