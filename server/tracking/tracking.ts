import { z } from 'zod';
import type { Account } from '../accounts/tables';
import type { Context } from '../db/store';
import { optional, text } from '../http/schemas';
import { type Day, dayOf, type Hours, midnight, toDay } from '../time/days';
import { clockTime } from '../time/zones';
import { loadRecords, type Records } from './records';
import {
  type Bleeding,
  type Forecast,
  forecast,
  type Habits,
  type Period,
  periodsOf,
} from './rules/cycles';
import type { TakenMedicine } from './rules/medicines';
import { isMethodKey, METHODS, type MethodKey, PATTERNS, PERIOD_CODES } from './rules/methods';
import { assessProtection } from './rules/protection';
import type { Assessment, MethodLog, Settings, Usage } from './rules/usage';
import type { ActivityLog, MethodUse } from './tables';

const DEFAULT_USUAL_TIME: Hours = 8;
const DEFAULT_MONTHS: Partial<Record<MethodKey, number>> = { IUD: 36, IMPLANT: 36 };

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

function toSettings(use: MethodUse, toLocal: ToLocal): Settings {
  const { pattern = { active: 28, off: 0 } } = METHODS[use.method];
  const chosen = Object.entries(PATTERNS).find(([key]) => key === use.pattern);
  return {
    at: toLocal(use.savedAt),
    start: toDay(use.startDate),
    pattern: chosen?.[1] ?? pattern,
    usualTime: use.dailyAt ? toLocal(use.dailyAt) % 24 : DEFAULT_USUAL_TIME,
    months: use.duration ?? DEFAULT_MONTHS[use.method] ?? 1,
    isHormonal: use.isHormonal,
  };
}

/** Groups consecutive settings of the same method. */
function coursesOf(uses: MethodUse[], toLocal: ToLocal) {
  const courses: Pick<Usage, 'method' | 'settings'>[] = [];
  for (const use of uses) {
    const settings = toSettings(use, toLocal);
    const current = courses.at(-1);
    if (current?.method === use.method) current.settings.push(settings);
    else courses.push({ method: use.method, settings: [settings] });
  }
  return courses;
}

/** The logs of one method, oldest first. */
const methodLogs = (logs: ActivityLog[], method: MethodKey, toLocal: ToLocal) =>
  logs
    .filter(({ contraceptiveMethodKey }) => contraceptiveMethodKey === method)
    .map(
      ({ activityAt, value, isNewPack, isFirstDayPeriod, duration }): MethodLog => ({
        at: toLocal(activityAt),
        value,
        isNewPack,
        isFirstDayPeriod: isFirstDayPeriod === 1,
        months: duration,
      }),
    )
    .sort((a, b) => a.at - b.at);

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
      ({ id, activityAt }): Bleeding => ({
        id,
        first: dayOf(toLocal(activityAt)),
        length: 1,
        isEntered: false,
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
  const { answers, logs } = records;
  const habits: Habits = {
    cycle: answers?.periodTracker?.averageCycle ?? undefined,
    length: answers?.periodTracker?.duration ?? undefined,
  };
  const periods = periodsOf(bleedingOf(records, toLocal), habits, dayOf(now));
  const medicines = medicinesOf(records, toLocal);
  const courses = coursesOf(records.uses, toLocal);
  const methods = courses.map(({ method, settings }, index) => {
    const from = index > 0 ? dayOf(settings[0].at) : Number.NEGATIVE_INFINITY;
    const until = courses[index + 1]?.settings[0].at ?? Number.POSITIVE_INFINITY;
    // Logs may predate the set-up, but those from an earlier use of the same method don't count.
    const isReturn = courses.slice(0, index).some((course) => course.method === method);
    const since = isReturn ? midnight(from) : Number.NEGATIVE_INFINITY;
    const usage: Usage = {
      method,
      settings,
      periodStarts: periods.map(({ first }) => first),
      logs: methodLogs(logs, method, toLocal).filter(({ at }) => at >= since && at < until),
    };
    return { method, from, assessment: assessProtection(usage, medicines, Math.min(now, until)) };
  });

  const method = isMethodKey(answers?.contraceptiveMethodKey)
    ? answers.contraceptiveMethodKey
    : undefined;
  const isHormonal = method !== 'IUD' || courses.at(-1)?.settings.at(-1)?.isHormonal;
  return {
    records,
    today: dayOf(now),
    now,
    toLocal,
    method,
    methods,
    periods,
    expected: forecast(periods, habits),
    hormones: method && isHormonal ? METHODS[method].hormones : undefined,
  };
}

export const loadTracking = async (call: Context & { account: Account; zone: string }) =>
  trackingOf(await loadRecords(call.db, call.account), call.zone, call.now);

/** The method in use on a day. */
export const methodOn = ({ methods }: Tracking, day: Day) =>
  methods.findLast(({ from }) => from <= day);
