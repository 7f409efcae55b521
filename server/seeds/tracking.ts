import type { TrackingAnswers } from '#/store/entities/users/types';
import type { Account, ActivityLog, Data } from '../data';
import { nextId } from '../nextId';
import type { ActivityCode, MethodKey } from '../rules/methods';
import { type Day, dayOf, dayText, type Hours, midnight } from '../rules/time';
import { rememberUse } from '../tracking';
import { clockTime, instantOf } from '../zones';

const ZONES: Record<string, string> = {
  SG: 'Asia/Singapore',
  PH: 'Asia/Manila',
  US: 'America/New_York',
};

/** Writes one woman's past into the data; days are counted back from today, hours are her own. */
function diary(data: Data, account: Account, now: Date) {
  const zone = ZONES[account.profile.country ?? ''] ?? 'Asia/Singapore';
  const today = dayOf(clockTime(now, zone));
  const moment = (daysAgo: number, hour: Hours) =>
    instantOf(midnight(today - daysAgo) + hour, zone).toISOString();
  const entry = (daysAgo: number, hour: Hours) => ({
    id: nextId(data),
    accountId: account.id,
    activityAt: moment(daysAgo, hour),
  });

  return {
    day: (daysAgo: number) => dayText(today - daysAgo),
    moment,
    /** What she answered in the set-up, on the morning of that day. */
    tell(daysAgo: number, answers: TrackingAnswers) {
      account.answers = answers;
      rememberUse(data, account, new Date(moment(daysAgo, 9)));
    },
    log(
      value: ActivityCode,
      daysAgo: number,
      hour: Hours,
      contraceptiveMethodKey: MethodKey,
      more: Partial<ActivityLog> = {},
    ) {
      const logged = entry(daysAgo, hour);
      data.activityLogs.push({
        ...logged,
        value,
        contraceptiveMethodKey,
        updatedAt: logged.activityAt,
        isNewPack: false,
        isFirstDayPeriod: null,
        duration: 0,
        note: '',
        measures: [],
        ...more,
      });
    },
    feel(daysAgo: number, symptomIds: number[], benefitIds: number[] = []) {
      for (const symptomId of symptomIds)
        data.symptomLogs.push({ ...entry(daysAgo, 19), symptomId });
      for (const benefitId of benefitIds)
        data.benefitLogs.push({ ...entry(daysAgo, 19), benefitId });
    },
    medicate(daysAgo: number, medicationIds: number[]) {
      data.medicationLogs.push({ ...entry(daysAgo, 18), medicationIds, customMedications: [] });
    },
    order(daysAgo: number, status: string, appOrderId: string) {
      const { id, accountId, activityAt } = entry(daysAgo, 15);
      const metaData = [{ key: 'app-order-id', value: appOrderId }];
      data.orders.push({ id, accountId, status, dateModified: activityAt, metaData });
    },
  };
}

type Diary = ReturnType<typeof diary>;

const USUAL_TIME: Hours = 21;
const PACK = 28;
/** Today is the twelfth day of her pack. */
const PACK_STARTED = 11;
const MISSED: Day[] = [30];
/** By how many hours some pills were late. */
const LATE: Record<Day, Hours> = {
  5: 1.5,
  9: 0.4,
  23: 10,
  36: 2,
  52: 11.5,
  61: 0.7,
  75: 2.8,
  92: 1,
};

/** Takes the pill for some packs, with the odd late one, and none yet today. */
function takePills({ log }: Diary, packs: number) {
  for (let daysAgo = PACK_STARTED + PACK * packs; daysAgo > 0; daysAgo--) {
    const place = (PACK_STARTED + PACK * packs - daysAgo) % PACK;
    if (place >= 21 || MISSED.includes(daysAgo)) continue;
    const minutes = ((daysAgo * 7) % 12) / 60;
    log('ACTIVITY_LOG_PILL_TAKEN', daysAgo, USUAL_TIME + (LATE[daysAgo] ?? minutes), 'THE_PILL', {
      isNewPack: place === 0,
      isFirstDayPeriod: place === 0 ? 2 : null,
    });
  }
}

function liveWithPill(diaryOfHer: Diary, packs: number, periodAnswers: TrackingAnswers = {}) {
  const { day, moment, tell } = diaryOfHer;
  const began = PACK_STARTED + PACK * packs;
  takePills(diaryOfHer, packs);
  dailyLife(diaryOfHer);
  tell(began, {
    contraceptiveMethodKey: 'THE_PILL',
    selectedCalendarPattern: 'DAYS_21_BREAK_7',
    startDate: day(began),
    dailyAt: moment(began, USUAL_TIME),
    hasPeriodTracker: false,
    purpose: ['CONTRACEPTIVE', 'REMINDER'],
    insight: ['CONTRACEPTION', 'PMS'],
    ...periodAnswers,
  });
}

const FLOW: ActivityCode[] = [
  'ACTIVITY_LOG_PERIOD_MEDIUM',
  'ACTIVITY_LOG_PERIOD_HEAVY',
  'ACTIVITY_LOG_PERIOD_MEDIUM',
  'ACTIVITY_LOG_PERIOD_LIGTH',
  'ACTIVITY_LOG_PERIOD_LIGTH',
];

function bleed({ log, feel }: Diary, firstDaysAgo: number, days: number) {
  for (let index = 0; index < days; index++) {
    log(
      FLOW[index] ?? 'ACTIVITY_LOG_PERIOD_LIGTH',
      firstDaysAgo - index,
      8 + index,
      'PERIOD_TRACKER',
    );
  }
  feel(firstDaysAgo, [1, 6]);
}

function dailyLife({ log, feel, medicate, order }: Diary) {
  const note = (daysAgo: number, text: string) =>
    log('ACTIVITY_LOG_ADD_NOTE', daysAgo, 22, 'THE_PILL', { note: text });
  note(4, 'Alarm moved to 9 PM, works well.');
  note(23, 'Forgot it at home, took it after breakfast.');
  note(47, 'Asked Dr Lim about headaches in the break. To be watched.');
  feel(2, [], [201, 101]);
  feel(8, [2]);
  feel(15, [1, 3], [4]);
  feel(44, [2, 8]);
  medicate(44, [108]);
  order(6, 'processing', 'NL-2041');
  order(38, 'completed', 'NL-1876');
  order(90, 'completed', 'NL-1542');
}

/** The first days of her periods, the latest first. */
const PERIODS: [daysAgo: number, length: number][] = [
  [8, 5],
  [36, 4],
  [66, 5],
  [93, 4],
  [122, 5],
  [150, 5],
];

function trackPeriods(diaryOfHer: Diary) {
  const { log, feel, day, tell } = diaryOfHer;
  for (const [daysAgo, length] of PERIODS) bleed(diaryOfHer, daysAgo, length);
  for (const daysAgo of [1, 8, 15, 22, 29]) {
    const weight = 58 + (daysAgo % 4) / 2;
    log('ACTIVITY_LOG_WEIGHT', daysAgo, 7, 'PERIOD_TRACKER', { measures: [`${weight} kg`] });
  }
  log('ACTIVITY_LOG_SLEEP', 1, 7, 'PERIOD_TRACKER', { measures: ['7 h 30 min'] });
  log('ACTIVITY_LOG_WATER', 1, 20, 'PERIOD_TRACKER', { measures: ['1.8 l'] });
  log('ACTIVITY_LOG_ADD_NOTE', 9, 21, 'PERIOD_TRACKER', { note: 'Cramps since the morning.' });
  feel(10, [3, 202], []);
  feel(2, [101], [201]);
  tell(150, {
    contraceptiveMethodKey: 'PERIOD_TRACKER',
    hasPeriodTracker: false,
    periodTracker: {
      contraceptiveMethodKey: 'PERIOD_TRACKER',
      startDate: day(150),
      averageCycle: 28,
      duration: 5,
    },
    purpose: ['CONTRACEPTIVE'],
    insight: ['MENSTRUATION', 'OVULATION'],
  });
}

/** On the pill she bleeds from the third day of each break. */
function trackBoth(diaryOfHer: Diary) {
  const packs = 4;
  const breaks = Array.from({ length: packs }, (_, index) => PACK_STARTED + PACK * index + 5);
  breaks.forEach((daysAgo, index) => {
    bleed(diaryOfHer, daysAgo, index % 2 === 0 ? 4 : 5);
  });
  liveWithPill(diaryOfHer, packs, {
    hasPeriodTracker: true,
    periodTracker: {
      contraceptiveMethodKey: 'PERIOD_TRACKER',
      startDate: diaryOfHer.day(breaks.at(-1) ?? 0),
      averageCycle: 28,
      duration: 4,
    },
  });
}

const trackPill = (diaryOfHer: Diary) => liveWithPill(diaryOfHer, 3);

/** What the accounts that have been here for a while have told and logged. */
const STORIES: Record<string, (diaryOfHer: Diary) => void> = {
  'pill@nolu.test': trackPill,
  'ph@nolu.test': trackPill,
  'us@nolu.test': trackPill,
  'invited@nolu.test': trackPill,
  'employee@nolu.test': trackPill,
  'temp@nolu.test': trackPill,
  'both@nolu.test': trackBoth,
  'period@nolu.test': trackPeriods,
};

export function seedTracking(data: Data, now: Date) {
  for (const account of data.accounts) {
    STORIES[account.email]?.(diary(data, account, now));
  }
}
