/** What do a user's stored answers and logs say about her protection and her periods at one moment? */

import { z } from 'zod';
import type { Account } from '../accounts/tables';
import type { Context } from '../db/store';
import { optional, text } from '../http/schemas';
import { type Day, dayOf, dayText, type Hours, midnight, toDay } from '../time/days';
import { clockTime, instantOf } from '../time/zones';
import { type Course, coursesOf, shareLogs } from './courses';
import { loadRecords, type Records } from './records';
import {
  type Bleeding,
  type Forecast,
  forecast,
  forecastAfterHormones,
  forecastInBreaks,
  type Habits,
  type Period,
  periodsOf,
  sureStartsOf,
} from './rules/cycles';
import { emergencyPillsOf } from './rules/emergency';
import { medicineNamesIn, type TakenMedicine } from './rules/medicines';
import {
  type ActivityCode,
  isMethodKey,
  METHODS,
  type MethodKey,
  PERIOD_CODES,
} from './rules/methods';
import type { Hormones } from './rules/periodStatus';
import { assessProtection } from './rules/protection';
import { earlierOf, type PastUse } from './rules/starts';
import { hasCheckIn } from './rules/unanswered';
import { type Assessment, hasTime, isBreak, type MethodDay, type Usage } from './rules/usage';
import type { ActivityLog } from './tables';

type ToLocal = (instant: string) => Hours;
type LogTime = Pick<ActivityLog, 'activityAt' | 'zone' | 'contraceptiveMethodKey'>;

/** The results of the rules for one user, in her local days and hours. */
export type Tracking = {
  records: Records;
  today: Day;
  now: Hours;
  toLocal: ToLocal;
  dateOfLog: (log: LogTime) => Day;
  /** Undefined when tracking is switched off. */
  method?: MethodKey;
  /** Her usual time as an instant of today: since she chose it, the clocks may have changed where she is now. */
  dailyAt?: string;
  /**
   * Her methods in order, each with the day from which it applies, and its name if it has hormones. The last
   * is the current one.
   */
  methods: { method: MethodKey; hormones?: string; from: Day; assessment: Assessment }[];
  /** Every day on which she used a method. */
  days: (MethodDay & { method: MethodKey; hormones?: string })[];
  emergencyPills: Usage['emergencyPills'];
  periods: Period[];
  /** The days of bleeding that belong to no period. */
  spotting: Day[];
  /** The forecast after the latest period. */
  expected?: Forecast;
  /** Her hormonal method on a day, if it affects bleeding. The current one also counts for the days before it. */
  hormonesOn: (day: Day) => Hormones | undefined;
};

/** A user who tracks both chooses between her method and her periods with `methodKey`. */
export const viewQuery = z.object({ methodKey: optional(text(50)) });

export const isPeriodView = (call: { query: { methodKey?: string }; account: Account }) =>
  call.query.methodKey === 'PERIOD_TRACKER' ||
  call.account.answers?.contraceptiveMethodKey === 'PERIOD_TRACKER';

/** The method's name if it has hormones. */
const hormonesOf = ({ method, settings }: Course) =>
  method !== 'IUD' || settings.at(-1)?.isHormonal ? METHODS[method].hormones : undefined;

/** Once removed, an implant or IUD no longer affects bleeding. */
export const isRemoved = ({ method, assessment: { days } }: Tracking['methods'][number]) =>
  !METHODS[method].pattern && days.length > 0 && !days.at(-1)?.progress;

function bleedingOf({ enteredPeriods, logs }: Records, dateOfLog: Tracking['dateOfLog']) {
  const entered = enteredPeriods.flatMap(({ id, startDate, duration }): Bleeding[] => {
    const first = toDay(startDate);
    return first === undefined
      ? []
      : [{ id, first, length: duration ?? 1, isEntered: duration !== null }];
  });
  const logged = logs
    .filter(({ value }) => PERIOD_CODES.includes(value))
    .map(
      (log): Bleeding => ({
        id: log.id,
        first: dateOfLog(log),
        length: 1,
        isEntered: false,
        isLight: log.value === 'ACTIVITY_LOG_PERIOD_LIGTH',
        isHeavy: log.value === 'ACTIVITY_LOG_PERIOD_HEAVY',
      }),
    );
  return [...entered, ...logged];
}

export const medicinesOf = ({ logs }: Records, toLocal: ToLocal): TakenMedicine[] =>
  logs
    .filter(({ value }) => value === 'ACTIVITY_LOG_MEDICATION')
    .flatMap(({ activityAt, measures }) =>
      measures.flatMap(medicineNamesIn).map((name) => ({ at: toLocal(activityAt), name })),
    )
    .sort((a, b) => a.at - b.at);

/** Puts each day on its date. Of the two days of a repeated date, the later counts. */
function toDates(assessment: Assessment, dateOf: (day: Day) => Day): Assessment {
  const days = assessment.days.map(({ day, askedSince, ...rest }) => ({
    ...rest,
    day: dateOf(day),
    askedSince: askedSince && dateOf(askedSince),
  }));
  const { packStartsOn, packDueOn, unanswered } = assessment;
  return {
    ...assessment,
    days: days.filter(({ day }, index) => day !== days[index + 1]?.day),
    packStartsOn: packStartsOn && dateOf(packStartsOn),
    packDueOn: packDueOn && dateOf(packDueOn),
    unanswered: unanswered?.map(dateOf),
  };
}

/** Whether she has taken any of it: a pack that began with its set-up may never have been logged. */
const isUsed = ({ method, from, assessment: { days, doses = [] } }: Tracking['methods'][number]) =>
  !METHODS[method].pattern || doses.length > 0 || days.some(({ day }) => day < from);

/** Each day with the method that she used on it. */
const daysOf = (methods: Tracking['methods']): Tracking['days'] =>
  methods.flatMap((use, index) => {
    const { method, from, assessment } = use;
    const hormones = isUsed(use) ? use.hormones : undefined;
    const until = methods[index + 1]?.from ?? Number.POSITIVE_INFINITY;
    return assessment.days
      .filter(({ day }) => day >= from && day < until)
      .map((day) => ({ ...day, method, hormones: day.progress && hormones }));
  });

/** Tells the breaks of her method, past and planned; undefined while she has no pack, patch or ring in use. */
function breaksOf(current: Tracking['methods'][number] | undefined, days: MethodDay[], today: Day) {
  if (!current) return undefined;
  const { planFor, days: own, packDueOn = today + 1 } = current.assessment;
  if (!METHODS[current.method].pattern) return () => false;
  if (!own.at(-1)?.progress) return undefined;
  const marks = new Map(days.map(({ day, mark }) => [day, mark]));
  return (day: Day) => {
    if (day > today) return isBreak(planFor?.(day));
    const mark = marks.get(day);
    // Told to skip the break, she is late with her next pack from its first day on.
    return mark === 'PAUSE' || (day < packDueOn && isBreak(mark));
  };
}

/** Whether a check-in has asked about a day of that method. */
export const isAnsweredOn = ({ checkIns }: Records, method: MethodKey, day: Day) =>
  checkIns.some(
    (one) =>
      shareLogs(one.method, method) && one.firstDay <= dayText(day) && dayText(day) < one.day,
  );

/** Assesses each method in the light of the ones before it. */
function assessCourses(
  records: Records,
  courses: Course[],
  events: Pick<Usage, 'periodStarts' | 'emergencyPills' | 'unprotectedSex'>,
  medicines: TakenMedicine[],
  now: Hours,
) {
  const methods: Tracking['methods'] = [];
  const past: PastUse[] = [];
  for (const [index, course] of courses.entries()) {
    const { method, settings, logs, since, dateOf, askedAs } = course;
    const until = courses[index + 1]?.since ?? Number.POSITIVE_INFINITY;
    // Logs may predate the set-up, and from an earlier use of this method the start of the pack.
    const isUsedAgain = past.some((use) => shareLogs(use.method, method));
    const { start } = settings[0];
    const newFrom = start === undefined ? since : Math.min(since, midnight(start));
    const logsFrom = isUsedAgain ? newFrom : Number.NEGATIVE_INFINITY;
    const earlier = earlierOf(past);
    const usage: Usage = {
      method,
      settings,
      ...events,
      earlier,
      isAnswered:
        hasCheckIn(method) && !records.answers?.autofill
          ? (day) => askedAs(day).some((date) => isAnsweredOn(records, method, date))
          : undefined,
      logs: logs.filter(({ at }) => at >= logsFrom && at < until),
    };
    const assessment = toDates(assessProtection(usage, medicines, Math.min(now, until)), dateOf);
    const hormones = hormonesOf(course);
    const isHormonal = hormones !== undefined;
    methods.push({ method, hormones, from: dayOf(since), assessment });
    const { verdict } = assessment;
    // She may also have changed before it had begun to protect her.
    const isUnproven =
      method === 'INJECTION' &&
      (assessment.injection?.from ?? 0) > dayOf(until) &&
      logs.length === 0;
    const { days, injection, doses } =
      course.isMistake || isUnproven
        ? { days: [], injection: earlier.injection, doses: [] }
        : assessment;
    const { advice } = verdict;
    past.push({ method, isHormonal, until: dayOf(until), days, advice, injection, doses });
  }
  return methods;
}

/**
 * All results of the rules, at an instant and in the zone where she is then. `coursesOf` divides her settings and logs
 * into the methods that she has used, each from when it applies until the next one does. They are assessed in that
 * order, since each builds on the doses before it. From them follow her days, and with her periods the forecast.
 */
export function trackingOf(records: Records, zone: string, instant: Date): Tracking {
  const toLocal: ToLocal = (moment) => clockTime(moment, zone);
  const now = clockTime(instant, zone);
  /** Periods and weights keep the dates on which she logged them, wherever she has travelled since. */
  const dateOfLog: Tracking['dateOfLog'] = (log) =>
    dayOf(
      log.contraceptiveMethodKey === 'PERIOD_TRACKER'
        ? clockTime(log.activityAt, log.zone ?? zone)
        : toLocal(log.activityAt),
    );
  const { answers } = records;
  const habits: Habits = {
    cycle: answers?.periodTracker?.averageCycle ?? undefined,
    length: answers?.periodTracker?.duration ?? undefined,
  };
  const bleeding = bleedingOf(records, dateOfLog);
  const periods = periodsOf(bleeding, habits, dayOf(now));
  const courses = coursesOf(records, zone, instant);
  const eventsOf = (code: ActivityCode) =>
    records.logs
      .filter(({ value }) => value === code)
      .map((log) => {
        // A log with a day alone keeps its day when she travels.
        const own = clockTime(log.activityAt, log.zone ?? zone);
        const at = hasTime({ at: own }) ? toLocal(log.activityAt) : own;
        return { at, isUlipristal: log.isUlipristal ?? undefined };
      });
  const timesOf = (code: ActivityCode) => eventsOf(code).map(({ at }) => at);
  const events = {
    periodStarts: sureStartsOf(periods, bleeding),
    emergencyPills: emergencyPillsOf(
      eventsOf('ACTIVITY_LOG_PLAN_B'),
      timesOf('ACTIVITY_LOG_VOMITED'),
    ),
    unprotectedSex: timesOf('ACTIVITY_LOG_UNPROTECTED_SEX'),
  };
  const methods = assessCourses(records, courses, events, medicinesOf(records, toLocal), now);

  const method = isMethodKey(answers?.contraceptiveMethodKey)
    ? answers.contraceptiveMethodKey
    : undefined;
  const latestUse = methods.at(-1);
  const hormones = method && latestUse && !isRemoved(latestUse) ? latestUse.hormones : undefined;
  const today = dayOf(now);
  const { usualTime } = courses.at(-1)?.settings.at(-1) ?? {};
  const hasUsualTime = answers?.dailyAt && usualTime !== undefined;
  const days = daysOf(methods);
  const hormonesByDay = new Map(days.map((day) => [day.day, day.hormones]));
  const latest = periods.at(-1);
  const hasSlipped = days.some(
    ({ day, protection }) =>
      day >= (latest?.first ?? day) && !['PROTECTED', 'NONE'].includes(protection),
  );

  function expectedPeriod() {
    const usual = forecast(periods, habits);
    if (!usual || !latest) return undefined;
    const isInBreak = hormones && breaksOf(latestUse, days, today);
    if (isInBreak) return forecastInBreaks(usual, latest, isInBreak, today);
    if (hormones) return usual;
    const injectedUntil = latestUse?.assessment.injection?.until ?? 0;
    const lastOn = days.findLast(
      (day) => day.hormones && (day.method !== 'INJECTION' || day.day <= injectedUntil),
    )?.day;
    return lastOn ? forecastAfterHormones(usual, latest, lastOn, injectedUntil) : usual;
  }

  return {
    records,
    today,
    now,
    toLocal,
    dateOfLog,
    method,
    dailyAt: hasUsualTime ? instantOf(midnight(today) + usualTime, zone).toISOString() : undefined,
    methods,
    days,
    emergencyPills: events.emergencyPills,
    periods,
    spotting: bleeding
      .map(({ first }) => first)
      .filter((day) => !periods.some(({ first, last }) => day >= first && day <= last)),
    expected: expectedPeriod(),
    hormonesOn(day) {
      const name = hormones ?? hormonesByDay.get(day);
      return name ? { name, hasSlipped } : undefined;
    },
  };
}

export const loadTracking = async (call: Context & { account: Account; zone: string }) =>
  trackingOf(await loadRecords(call.db, call.account), call.zone, call.now);

/** The method in use on a day. */
export const methodOn = ({ methods }: Tracking, day: Day) =>
  methods.findLast(({ from }) => from <= day);
