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
import { assessProtection } from './rules/protection';
import { earlierOf, type PastUse } from './rules/starts';
import type { Assessment, Usage } from './rules/usage';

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
  /** The days of bleeding that belong to no period. */
  spotting: Day[];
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
  const emergencyPills = records.logs
    .filter(({ value }) => value === 'ACTIVITY_LOG_PLAN_B')
    .map(({ activityAt }) => toLocal(activityAt));
  const methods: Tracking['methods'] = [];
  const past: PastUse[] = [];
  for (const [index, course] of courses.entries()) {
    const { method, settings, logs } = course;
    const from = index > 0 ? dayOf(settings[0].at) : Number.NEGATIVE_INFINITY;
    const until = courses[index + 1]?.settings[0].at ?? Number.POSITIVE_INFINITY;
    // Logs may predate the set-up. Those from an earlier use of the same method count if she goes on with its pack.
    const before = past.findLast((use) => use.method === method);
    const since = before ? Math.min(from, settings[0].start ?? from) : Number.NEGATIVE_INFINITY;
    const usage: Usage = {
      method,
      settings,
      periodStarts,
      emergencyPills,
      earlier: { ...earlierOf(past), resumedFrom: before?.until },
      logs: logs.filter(({ at }) => at >= midnight(since) && at < until),
    };
    const assessment = assessProtection(usage, medicines, Math.min(now, until));
    methods.push({ method, from, assessment });
    const isHormonal = hormonesOf(course) !== undefined;
    past.push({ method, isHormonal, until: dayOf(until), days: assessment.days });
  }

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
    spotting: bleeding
      .map(({ first }) => first)
      .filter((day) => !periods.some(({ first, last }) => day >= first && day <= last)),
    expected: forecast(periods, habits),
    hormones: method && current && hormonesOf(current),
  };
}

export const loadTracking = async (call: Context & { account: Account; zone: string }) =>
  trackingOf(await loadRecords(call.db, call.account), call.zone, call.now);

/** The method in use on a day. */
export const methodOn = ({ methods }: Tracking, day: Day) =>
  methods.findLast(({ from }) => from <= day);
