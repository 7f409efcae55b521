import { z } from 'zod';
import type { Account } from '../accounts/tables';
import type { Context } from '../db/store';
import { optional, text } from '../http/schemas';
import { type Day, dayOf, type Hours, midnight, toDay } from '../time/days';
import { clockTime } from '../time/zones';
import { localCourse, type Uses } from './localCourse';
import { loadRecords, type Records } from './records';
import {
  type Bleeding,
  type Forecast,
  forecast,
  type Habits,
  type Period,
  periodsOf,
  sureStartsOf,
} from './rules/cycles';
import type { TakenMedicine } from './rules/medicines';
import { isMethodKey, METHODS, type MethodKey, PERIOD_CODES } from './rules/methods';
import { INJECTION_WEARS_OFF_DAYS } from './rules/placements';
import { assessProtection } from './rules/protection';
import { type Assessment, RESTART_AFTER_DAYS, type Usage } from './rules/usage';

type ToLocal = (instant: string) => Hours;

/** The results of the rules for one user, in her local days and hours. */
export type Tracking = {
  records: Records;
  today: Day;
  now: Hours;
  toLocal: ToLocal;
  /** Undefined when tracking is switched off. */
  method?: MethodKey;
  /** Her methods in order, each with the day from which it applies. The last is the current one. */
  methods: { method: MethodKey; from: Day; assessment: Assessment }[];
  periods: Period[];
  /** The forecast after the latest period. */
  expected?: Forecast;
  /** The name of her hormonal method, if it affects bleeding. */
  hormones?: string;
};

/** A user who tracks both chooses between her method and her periods with `methodKey`. */
export const viewQuery = z.object({ methodKey: optional(text(50)) });

export const isPeriodView = (call: { query: { methodKey?: string }; account: Account }) =>
  call.query.methodKey === 'PERIOD_TRACKER' ||
  call.account.answers?.contraceptiveMethodKey === 'PERIOD_TRACKER';

/** Groups consecutive settings of the same method. */
function coursesOf({ uses, logs }: Records, zone: string) {
  const groups: Uses[] = [];
  for (const use of uses) {
    const current = groups.at(-1);
    if (current?.[0].method === use.method) current.push(use);
    else groups.push([use]);
  }
  return groups.map((group) => {
    const [{ method }] = group;
    const own = logs.filter(({ contraceptiveMethodKey }) => contraceptiveMethodKey === method);
    return { method, ...localCourse(group, own, zone) };
  });
}

type Course = ReturnType<typeof coursesOf>[number];

/** The method's name if it has hormones. */
const hormonesOf = ({ method, settings }: Course) =>
  method !== 'IUD' || settings.at(-1)?.isHormonal ? METHODS[method].hormones : undefined;

/** What the method before a change says about a start on `changedOn`. */
function historyOf(before: Course | undefined, changedOn: Day, periodStarts: Day[]) {
  // Someone who only tracked her periods may have used hormones too.
  if (!before || before.method === 'PERIOD_TRACKER') {
    return { periodStarts, followsNoHormones: false };
  }
  if (!hormonesOf(before)) return { periodStarts, followsNoHormones: true };
  // Bleeding on hormones, or soon after them, is not a period.
  const wearsOff = before.method === 'INJECTION' ? INJECTION_WEARS_OFF_DAYS : RESTART_AFTER_DAYS;
  return {
    periodStarts: periodStarts.filter((first) => first > changedOn + wearsOff),
    followsNoHormones: false,
  };
}

function bleedingOf({ enteredPeriods, logs }: Records, toLocal: ToLocal) {
  const entered = enteredPeriods.flatMap(({ id, startDate, duration }): Bleeding[] => {
    const first = toDay(startDate);
    return first === undefined
      ? []
      : [{ id, first, length: duration ?? 1, isEntered: duration !== null }];
  });
  const logged = logs
    .filter(({ value }) => PERIOD_CODES.includes(value))
    .map(
      ({ id, activityAt, value }): Bleeding => ({
        id,
        first: dayOf(toLocal(activityAt)),
        length: 1,
        isEntered: false,
        isLight: value === 'ACTIVITY_LOG_PERIOD_LIGTH',
      }),
    );
  return [...entered, ...logged];
}

export const medicinesOf = ({ logs }: Records, toLocal: ToLocal): TakenMedicine[] =>
  logs
    .filter(({ value }) => value === 'ACTIVITY_LOG_MEDICATION')
    .flatMap((log) => log.measures.map((name) => ({ at: toLocal(log.activityAt), name })))
    .sort((a, b) => a.at - b.at);

function trackingOf(records: Records, zone: string, instant: Date): Tracking {
  const toLocal: ToLocal = (moment) => clockTime(moment, zone);
  const now = clockTime(instant, zone);
  const { answers } = records;
  const habits: Habits = {
    cycle: answers?.periodTracker?.averageCycle ?? undefined,
    length: answers?.periodTracker?.duration ?? undefined,
  };
  const bleeding = bleedingOf(records, toLocal);
  const periods = periodsOf(bleeding, habits, dayOf(now));
  const periodStarts = sureStartsOf(periods, bleeding);
  const medicines = medicinesOf(records, toLocal);
  const courses = coursesOf(records, zone);
  const methods = courses.map(({ method, settings, logs }, index) => {
    const from = index > 0 ? dayOf(settings[0].at) : Number.NEGATIVE_INFINITY;
    const until = courses[index + 1]?.settings[0].at ?? Number.POSITIVE_INFINITY;
    // Logs may predate the set-up, but those from an earlier use of the same method don't count.
    const isReturn = courses.slice(0, index).some((course) => course.method === method);
    const since = isReturn ? midnight(from) : Number.NEGATIVE_INFINITY;
    const usage: Usage = {
      method,
      settings,
      ...historyOf(courses[index - 1], from, periodStarts),
      logs: logs.filter(({ at }) => at >= since && at < until),
    };
    return { method, from, assessment: assessProtection(usage, medicines, Math.min(now, until)) };
  });

  const method = isMethodKey(answers?.contraceptiveMethodKey)
    ? answers.contraceptiveMethodKey
    : undefined;
  const current = courses.at(-1);
  return {
    records,
    today: dayOf(now),
    now,
    toLocal,
    method,
    methods,
    periods,
    expected: forecast(periods, habits),
    hormones: method && current && hormonesOf(current),
  };
}

export const loadTracking = async (call: Context & { account: Account; zone: string }) =>
  trackingOf(await loadRecords(call.db, call.account), call.zone, call.now);

/** The method in use on a day. */
export const methodOn = ({ methods }: Tracking, day: Day) =>
  methods.findLast(({ from }) => from <= day);
