import type { Call } from './api';
import type { Account, ActivityLog, Data, MethodUse } from './data';
import {
  type Bleeding,
  type Forecast,
  forecast,
  type Habits,
  type Period,
  periodsOf,
} from './rules/cycles';
import { MEDICINES, type TakenMedicine } from './rules/medicines';
import { isMethodKey, METHODS, type MethodKey, PATTERNS, PERIOD_CODES } from './rules/methods';
import { assessProtection } from './rules/protection';
import { type Day, dayOf, type Hours, midnight, toDay } from './rules/time';
import type { Assessment, MethodLog, Told, Usage } from './rules/usage';
import { clockTime } from './zones';

const DEFAULT_USUAL_TIME: Hours = 8;
const DEFAULT_MONTHS: Partial<Record<MethodKey, number>> = { IUD: 36, IMPLANT: 36 };

type Situation = Pick<Call, 'data' | 'account' | 'zone' | 'now'>;

/** Everything that the rules say of her, in the days and hours of her own clock. */
export type Tracking = {
  today: Day;
  now: Hours;
  clock: (instant: string) => Hours;
  /** What she tracks now; nothing when she has switched it off. */
  method?: MethodKey;
  /** Her methods one after another, the last being today's, with the day from which each counts. */
  methods: { method: MethodKey; from: Day; assessment: Assessment }[];
  periods: Period[];
  /** What comes after her latest period. */
  expected?: Forecast;
  /** Her hormonal method in words, where it has a say in her bleeding. */
  hormones?: string;
};

export const ownLogs = ({ activityLogs }: Data, { id }: Account) =>
  activityLogs.filter(({ accountId }) => accountId === id);

/** How she uses her method now. */
export const currentUse = ({ methodUses }: Data, { id }: Account) =>
  methodUses.findLast(({ accountId }) => accountId === id);

/** Notes how she uses her method from now on, where that is news. */
export function rememberUse(data: Data, account: Account, now: Date) {
  const { answers = {} } = account;
  const method = isMethodKey(answers.contraceptiveMethodKey)
    ? answers.contraceptiveMethodKey
    : 'PERIOD_TRACKER';
  const isOwn = method !== 'PERIOD_TRACKER';
  const use: MethodUse = {
    accountId: account.id,
    toldAt: now.toISOString(),
    method,
    isHormonal: answers.isHormonal ?? true,
    ...(isOwn && {
      pattern: answers.selectedCalendarPattern,
      startDate: answers.startDate ?? undefined,
      dailyAt: answers.dailyAt,
      duration: answers.duration ?? undefined,
    }),
  };
  const latest = currentUse(data, account);
  const isNews =
    JSON.stringify({ ...latest, toldAt: '' }) !== JSON.stringify({ ...use, toldAt: '' });
  if (isNews) data.methodUses.push(use);
}

/** Whether the periods are asked for, or her method. */
export const asksForPeriods = ({ query, account }: Call) =>
  query.methodKey === 'PERIOD_TRACKER' ||
  account.answers?.contraceptiveMethodKey === 'PERIOD_TRACKER';

function toTold(use: MethodUse, clock: Tracking['clock']): Told {
  const { pattern = { active: 28, off: 0 } } = METHODS[use.method];
  const chosen = Object.entries(PATTERNS).find(([key]) => key === use.pattern);
  return {
    at: clock(use.toldAt),
    start: toDay(use.startDate),
    pattern: chosen?.[1] ?? pattern,
    usualTime: use.dailyAt ? clock(use.dailyAt) % 24 : DEFAULT_USUAL_TIME,
    months: use.duration ?? DEFAULT_MONTHS[use.method] ?? 1,
    isHormonal: use.isHormonal,
  };
}

type Course = Pick<Usage, 'method' | 'told'>;

/** Puts together what she told of one method after another. */
function coursesOf(uses: MethodUse[], clock: Tracking['clock']) {
  const found: Course[] = [];
  for (const use of uses) {
    const told = toTold(use, clock);
    const current = found.at(-1);
    if (current?.method === use.method) current.told.push(told);
    else found.push({ method: use.method, told: [told] });
  }
  return found;
}

/** What she logged for a method, the oldest first. */
const methodLogs = (logs: ActivityLog[], method: MethodKey, clock: Tracking['clock']) =>
  logs
    .filter(({ contraceptiveMethodKey }) => contraceptiveMethodKey === method)
    .map(
      ({ activityAt, value, isNewPack, isFirstDayPeriod, duration }): MethodLog => ({
        at: clock(activityAt),
        value,
        isNewPack,
        isFirstDayPeriod: isFirstDayPeriod === 1,
        months: duration,
      }),
    )
    .sort((one, two) => one.at - two.at);

function bleedingOf(data: Data, account: Account, logs: ActivityLog[], clock: Tracking['clock']) {
  const told = data.periods.flatMap(({ id, accountId, startDate, duration }): Bleeding[] => {
    const first = accountId === account.id ? toDay(startDate) : undefined;
    return first === undefined
      ? []
      : [{ id, first, length: duration ?? 1, isTold: duration !== null }];
  });
  const logged = logs
    .filter(({ value }) => PERIOD_CODES.includes(value))
    .map(
      ({ id, activityAt }): Bleeding => ({
        id,
        first: dayOf(clock(activityAt)),
        length: 1,
        isTold: false,
      }),
    );
  return [...told, ...logged];
}

function medicinesOf(data: Data, account: Account, clock: Tracking['clock']): TakenMedicine[] {
  return data.medicationLogs
    .filter(({ accountId }) => accountId === account.id)
    .flatMap(({ activityAt, medicationIds, customMedications }) => {
      const known = MEDICINES.filter(({ id }) => medicationIds.includes(id)).map(
        ({ name }) => name,
      );
      return [...known, ...customMedications].map((name) => ({ at: clock(activityAt), name }));
    })
    .sort((one, two) => one.at - two.at);
}

export function trackingOf({ data, account, zone, now: instant }: Situation): Tracking {
  const clock = (moment: string) => clockTime(moment, zone);
  const now = clockTime(instant, zone);
  const { answers } = account;
  const logs = ownLogs(data, account);
  const habits: Habits = {
    cycle: answers?.periodTracker?.averageCycle ?? undefined,
    length: answers?.periodTracker?.duration ?? undefined,
  };
  const periods = periodsOf(bleedingOf(data, account, logs, clock), habits, dayOf(now));
  const medicines = medicinesOf(data, account, clock);
  const courses = coursesOf(
    data.methodUses.filter(({ accountId }) => accountId === account.id),
    clock,
  );
  const methods = courses.map(({ method, told }, index) => {
    const from = index > 0 ? dayOf(told[0].at) : Number.NEGATIVE_INFINITY;
    const until = courses[index + 1]?.told[0].at ?? Number.POSITIVE_INFINITY;
    // She may log for days before she told of it, but what she logged in an earlier time with it is over.
    const isReturn = courses.slice(0, index).some((course) => course.method === method);
    const since = isReturn ? midnight(from) : Number.NEGATIVE_INFINITY;
    const usage: Usage = {
      method,
      told,
      periodStarts: periods.map(({ first }) => first),
      logs: methodLogs(logs, method, clock).filter(({ at }) => at >= since && at < until),
    };
    return {
      method,
      from,
      assessment: assessProtection(usage, medicines, Math.min(now, until)),
    };
  });

  const method = isMethodKey(answers?.contraceptiveMethodKey)
    ? answers.contraceptiveMethodKey
    : undefined;
  const isHormonal = method !== 'IUD' || courses.at(-1)?.told.at(-1)?.isHormonal;
  return {
    today: dayOf(now),
    now,
    clock,
    method,
    methods,
    periods,
    expected: forecast(periods, habits),
    hormones: method && isHormonal ? METHODS[method].hormones : undefined,
  };
}

/** The method that was in force on a day. */
export const methodOn = ({ methods }: Tracking, day: Day) =>
  methods.findLast(({ from }) => from <= day);
