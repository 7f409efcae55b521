import type { TrackingAnswers } from '#/records/users';
import { type SeedContext, type SeedName, seedDates } from '../accounts/seeds';
import { insertAll } from '../db/queries';
import type { Day, Hours } from '../time/days';
import { saveAnswers } from './records';
import type { ActivityCode, MethodKey } from './rules/methods';
import { type ActivityLog, activityLogs } from './tables';

type Log = Partial<ActivityLog> & {
  value: ActivityCode;
  contraceptiveMethodKey: MethodKey;
  daysAgo: number;
  hour: Hours;
};

/** A user's past: her set-up, done `setUpDaysAgo`, and her logs. */
type History = (dates: ReturnType<typeof seedDates>) => {
  setUpDaysAgo: number;
  answers: TrackingAnswers;
  logs: Log[];
};

type Bleed = [firstDaysAgo: number, length: number];

const logsOf =
  (contraceptiveMethodKey: MethodKey) =>
  (value: ActivityCode, daysAgo: number, hour: Hours, fields: Partial<ActivityLog> = {}): Log => ({
    ...fields,
    value,
    contraceptiveMethodKey,
    daysAgo,
    hour,
  });

const pillLog = logsOf('THE_PILL');
const patchLog = logsOf('THE_PATCH');
const periodLog = logsOf('PERIOD_TRACKER');

const USUAL_TIME: Hours = 21;
const PACK_DAYS = 28;
/** Today is the twelfth day of the pack. */
const PACK_STARTED = 11;
const MISSED_PILLS: Day[] = [30];
const HOURS_LATE: Record<Day, Hours> = {
  5: 1.5,
  9: 0.4,
  23: 10,
  36: 2,
  52: 11.5,
  61: 0.7,
  75: 2.8,
  92: 1,
};

const PILL_NOTES: [daysAgo: number, note: string][] = [
  [4, 'Alarm moved to 9 PM, works well.'],
  [23, 'Forgot it at home, took it after breakfast.'],
  [47, 'Asked Dr Lim about headaches in the break. To be watched.'],
];

/** Several packs with a few late pills. Today's pill is still due. */
const onThePill =
  (packs: number): History =>
  ({ day, instant }) => {
    const started = PACK_STARTED + PACK_DAYS * packs;
    const logs: Log[] = [];
    for (let daysAgo = started; daysAgo > 0; daysAgo--) {
      const place = (started - daysAgo) % PACK_DAYS;
      if (place >= 21 || MISSED_PILLS.includes(daysAgo)) continue;
      const hour = USUAL_TIME + (HOURS_LATE[daysAgo] ?? ((daysAgo * 7) % 12) / 60);
      const fields = place === 0 ? ({ isNewPack: true, isFirstDayPeriod: 2 } as const) : {};
      logs.push(pillLog('ACTIVITY_LOG_PILL_TAKEN', daysAgo, hour, fields));
    }
    for (const [daysAgo, note] of PILL_NOTES) {
      logs.push(pillLog('ACTIVITY_LOG_ADD_NOTE', daysAgo, 22, { note }));
    }
    return {
      setUpDaysAgo: started,
      logs,
      answers: {
        contraceptiveMethodKey: 'THE_PILL',
        selectedCalendarPattern: 'DAYS_21_BREAK_7',
        startDate: day(started),
        dailyAt: instant(started, USUAL_TIME),
        hasPeriodTracker: false,
        purpose: ['CONTRACEPTIVE', 'REMINDER'],
        insight: ['CONTRACEPTION', 'PMS'],
      },
    };
  };

/** A new patch every week, three to a pack. The latest change is not logged, and the next pack starts in 3 days. */
const onThePatch: History = ({ day, instant }) => {
  const started = 81;
  const logs: Log[] = [];
  for (let daysAgo = started; daysAgo > 7; daysAgo -= 7) {
    const isNewPack = (started - daysAgo) % 21 === 0;
    logs.push(patchLog('ACTIVITY_LOG_PATCH_APPLIED', daysAgo, USUAL_TIME, { isNewPack }));
  }
  return {
    setUpDaysAgo: started,
    logs,
    answers: {
      contraceptiveMethodKey: 'THE_PATCH',
      selectedCalendarPattern: 'WEEK_ONCE_BREAK_0',
      startDate: day(started),
      dailyAt: instant(started, USUAL_TIME),
      hasPeriodTracker: false,
      purpose: ['CONTRACEPTIVE', 'REMINDER'],
      insight: ['CONTRACEPTION'],
    },
  };
};

const FLOW: ActivityCode[] = [
  'ACTIVITY_LOG_PERIOD_MEDIUM',
  'ACTIVITY_LOG_PERIOD_HEAVY',
  'ACTIVITY_LOG_PERIOD_MEDIUM',
  'ACTIVITY_LOG_PERIOD_LIGTH',
  'ACTIVITY_LOG_PERIOD_LIGTH',
];

const bleedingLogs = ([firstDaysAgo, length]: Bleed) =>
  FLOW.slice(0, length).map((value, index) => periodLog(value, firstDaysAgo - index, 8 + index));

const periodAnswers = (startDate: string, duration: number) => ({
  contraceptiveMethodKey: 'PERIOD_TRACKER',
  startDate,
  averageCycle: 28,
  duration,
});

/** The periods of period@, whose next one is due today. */
export const PERIODS: Bleed[] = [
  [28, 5],
  [56, 4],
  [86, 5],
  [113, 4],
  [142, 5],
  [170, 5],
];

const periodsOnly: History = ({ day }) => ({
  setUpDaysAgo: 170,
  logs: [
    ...PERIODS.flatMap(bleedingLogs),
    ...[1, 8, 15, 22, 29].map((daysAgo) =>
      periodLog('ACTIVITY_LOG_WEIGHT', daysAgo, 7, { measures: [`${58 + (daysAgo % 4) / 2} kg`] }),
    ),
    periodLog('ACTIVITY_LOG_SLEEP', 1, 7, { measures: ['7 h 30 min'] }),
    periodLog('ACTIVITY_LOG_WATER', 1, 20, { measures: ['1.8 l'] }),
    periodLog('ACTIVITY_LOG_ADD_NOTE', 29, 21, { note: 'Cramps since the morning.' }),
  ],
  answers: {
    contraceptiveMethodKey: 'PERIOD_TRACKER',
    hasPeriodTracker: false,
    periodTracker: periodAnswers(day(170), 5),
    purpose: ['CONTRACEPTIVE'],
    insight: ['MENSTRUATION', 'OVULATION'],
  },
});

/** both@ bleeds from the third day of each break. */
export const BREAK_BLEEDS: Bleed[] = [
  [16, 4],
  [44, 5],
  [72, 4],
  [100, 5],
];

const pillAndPeriods: History = (dates) => {
  const { setUpDaysAgo, logs, answers } = onThePill(BREAK_BLEEDS.length)(dates);
  return {
    setUpDaysAgo,
    logs: [...BREAK_BLEEDS.flatMap(bleedingLogs), ...logs],
    answers: {
      ...answers,
      hasPeriodTracker: true,
      periodTracker: periodAnswers(dates.day(100), 4),
    },
  };
};

/** What an employee's onboarding saves if she chooses health tracking. */
const nothingChosen: History = () => ({
  setUpDaysAgo: 1,
  logs: [],
  answers: { contraceptiveMethodKey: 'NONE' },
});

/** The accounts with the same three months on the pill. */
export const PILL_USERS: SeedName[] = ['pill', 'ph', 'us', 'invited', 'employee', 'demo'];

const HISTORIES: [SeedName, History][] = [
  ...PILL_USERS.map((name): [SeedName, History] => [name, onThePill(3)]),
  ['both', pillAndPeriods],
  ['period', periodsOnly],
  ['patch', onThePatch],
  ['temp', nothingChosen],
];

export async function seedTracking({ db, accounts, now }: SeedContext) {
  for (const [name, history] of HISTORIES) {
    const account = accounts[name];
    const dates = seedDates(account, now);
    const { setUpDaysAgo, answers, logs } = history(dates);
    await saveAnswers(db, account, answers, new Date(dates.instant(setUpDaysAgo, 9)), dates.zone);
    const rows = logs.map(({ daysAgo, hour, ...log }) => {
      const activityAt = dates.instant(daysAgo, hour);
      return { ...log, accountId: account.id, activityAt, zone: dates.zone, updatedAt: activityAt };
    });
    await insertAll(db, activityLogs, rows);
  }
}
