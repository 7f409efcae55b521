/*
 * Holds the fixed tables of contraceptive methods, their usage patterns and the activities that
 * can be logged, and builds from them the record that the app reads. METHODS refers to activities
 * by code, and the buttons look up label and picture in ACTIVITIES, so each text stands in one
 * place. The key types are derived from the tables, which lets the compiler catch a code or method
 * that doesn't exist.
 */
import type { ActivityIcon, MethodRecord } from '#/store/entities/users/types';

/** What she can log, by the code that the log keeps: how it is called and its picture. */
export const ACTIVITIES = {
  ACTIVITY_LOG_PILL_TAKEN: ['Pill Taken', 'pill-taken'],
  ACTIVITY_LOG_PATCH_APPLIED: ['Patch Applied', 'patch-applied'],
  ACTIVITY_LOG_PATCH_OFF: ['Patch Removed', 'patch-removed'],
  ACTIVITY_LOG_RING_INSERTED: ['Ring Inserted', 'patch-applied'],
  ACTIVITY_LOG_RING_REMOVED: ['Ring Removed', 'patch-removed'],
  ACTIVITY_LOG_NEW_INJECTION: ['New Injection', 'new-injection'],
  ACTIVITY_LOG_NEW_IMPLANT: ['New Implant', 'new-implant'],
  ACTIVITY_LOG_REMOVED_IMPLANT: ['Implant Removed', 'removed-implant'],
  ACTIVITY_LOG_IUD_INSERTED: ['IUD Inserted', 'iud-inserted'],
  ACTIVITY_LOG_IUD_REMOVED: ['IUD Removed', 'iud-off'],
  ACTIVITY_LOG_CONDOM_USED: ['Condom Used', 'condom-used'],
  ACTIVITY_LOG_DIAPHRAGM_USED: ['Diaphragm Used', 'the-patch'],
  ACTIVITY_LOG_UNPROTECTED_SEX: ['Unprotected Sex', 'unprotected-sex-condom'],
  ACTIVITY_LOG_PLAN_B: ['Took Plan B', 'took-plan-b'],
  ACTIVITY_LOG_VOMITED: ['Was Sick', 'vomiting'],
  ACTIVITY_LOG_PERIOD_LIGTH: ['Light', 'period-light'],
  ACTIVITY_LOG_PERIOD_MEDIUM: ['Medium', 'period-medium'],
  ACTIVITY_LOG_PERIOD_HEAVY: ['Heavy', 'period-heavy'],
  ACTIVITY_LOG_WEIGHT: ['Weight', 'weight'],
  ACTIVITY_LOG_SLEEP: ['Sleep', 'sleep'],
  ACTIVITY_LOG_WATER: ['Water', 'water'],
  ACTIVITY_LOG_ADD_NOTE: ['Note', 'add-note'],
} as const satisfies Record<string, readonly [label: string, icon: string]>;

export type ActivityCode = keyof typeof ACTIVITIES;

/** Not a log of its own: it marks the pill or patch logged with it as the first of a pack. */
const NEW_PACK = 'ACTIVITY_LOG_STARTED_NEW_PACK';
/**
 * Kept apart from ACTIVITIES because the picture depends on the method while the value is the
 * same. It also keeps the code out of ActivityCode, so no method can list it among its logs.
 */
const NEW_PACK_BUTTONS = {
  THE_PILL: { value: NEW_PACK, label: 'New Pack', icon: 'new-pack-pill' },
  THE_PATCH: { value: NEW_PACK, label: 'New Pack', icon: 'new-pack-patch' },
};

/** How a pack, patch cycle or ring is used: days with hormones, then days without. */
export type Pattern = { label: string; active: number; off: number; offIs?: 'placebo' | 'break' };

/**
 * The keys are what the set-up answers send as selectedCalendarPattern; after renaming one,
 * methodAnswers would drop the old key as unknown. Go by the numbers, not the key: DAYS_28 has 24
 * active days and 4 placebo days, while DAYS_28_PLACEBO_7 has 21 and 7.
 */
const PILL_PATTERNS = {
  DAYS_28_PLACEBO_7: {
    label: '28 days without break (21 active pills)',
    active: 21,
    off: 7,
    offIs: 'placebo',
  },
  DAYS_28: {
    label: '28 days without break (24 active pills)',
    active: 24,
    off: 4,
    offIs: 'placebo',
  },
  DAYS_24: { label: '24 days without break', active: 24, off: 0 },
  DAYS_21: { label: '21 days without break', active: 21, off: 0 },
  DAYS_21_BREAK_7: { label: '21 days with 7 days break', active: 21, off: 7, offIs: 'break' },
} satisfies Record<string, Pattern>;

/**
 * Counted in days although the labels speak of weeks: three patches of a week each make the 21
 * active days. With off at 0 there is no offIs, since no day is without hormones.
 */
const PATCH_PATTERNS = {
  WEEK_ONCE_BREAK_1: {
    label: 'Once a week, with 1 week break',
    active: 21,
    off: 7,
    offIs: 'break',
  },
  WEEK_ONCE_BREAK_0: { label: 'Once a week without break', active: 21, off: 0 },
} satisfies Record<string, Pattern>;

const RING_PATTERNS = {
  WEEK_3_BREAK_1: { label: 'For 3 weeks with 1 week break', active: 21, off: 7, offIs: 'break' },
  WEEK_3_BREAK_0: { label: 'For 3 weeks without a break', active: 21, off: 0 },
} satisfies Record<string, Pattern>;

export type Method = {
  label: string;
  /** What she can log for it, in the order of the buttons. */
  logs: readonly ActivityCode[];
  /**
   * Left out where there is no pattern to choose from; readers fall back to an empty table.
   */
  patterns?: Record<string, Pattern>;
};

/**
 * Checked with satisfies rather than a type annotation, so the exact keys survive for MethodKey. A
 * method added here also needs an entry in the calendar's LOOKS, which is typed to cover each key.
 */
export const METHODS = {
  THE_PILL: {
    label: 'The Pill',
    logs: ['ACTIVITY_LOG_PILL_TAKEN', 'ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_PLAN_B'],
    patterns: PILL_PATTERNS,
  },
  MINI_PILL: {
    label: 'Mini Pill',
    logs: ['ACTIVITY_LOG_PILL_TAKEN', 'ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_PLAN_B'],
  },
  THE_PATCH: {
    label: 'The Patch',
    logs: ['ACTIVITY_LOG_PATCH_APPLIED', 'ACTIVITY_LOG_PATCH_OFF', 'ACTIVITY_LOG_PLAN_B'],
    patterns: PATCH_PATTERNS,
  },
  THE_RING: {
    label: 'The Ring',
    logs: ['ACTIVITY_LOG_RING_INSERTED', 'ACTIVITY_LOG_RING_REMOVED', 'ACTIVITY_LOG_PLAN_B'],
    patterns: RING_PATTERNS,
  },
  INJECTION: { label: 'Injection', logs: ['ACTIVITY_LOG_NEW_INJECTION', 'ACTIVITY_LOG_PLAN_B'] },
  IMPLANT: {
    label: 'Implant',
    logs: ['ACTIVITY_LOG_NEW_IMPLANT', 'ACTIVITY_LOG_REMOVED_IMPLANT'],
  },
  IUD: { label: 'IUD', logs: ['ACTIVITY_LOG_IUD_INSERTED', 'ACTIVITY_LOG_IUD_REMOVED'] },
  CONDOMS: {
    label: 'Condoms',
    logs: ['ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_UNPROTECTED_SEX', 'ACTIVITY_LOG_PLAN_B'],
  },
  DIAPHRAGM: {
    label: 'Diaphragm',
    logs: ['ACTIVITY_LOG_DIAPHRAGM_USED', 'ACTIVITY_LOG_UNPROTECTED_SEX', 'ACTIVITY_LOG_PLAN_B'],
  },
  WITHDRAWAL: {
    label: 'Withdrawal',
    logs: ['ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_UNPROTECTED_SEX', 'ACTIVITY_LOG_PLAN_B'],
  },
  RHYTHM_METHOD: {
    label: 'Rhythm Method',
    logs: ['ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_UNPROTECTED_SEX', 'ACTIVITY_LOG_PLAN_B'],
  },
  NONE: {
    label: 'None',
    logs: ['ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_UNPROTECTED_SEX', 'ACTIVITY_LOG_PLAN_B'],
  },
  PERIOD_TRACKER: { label: 'Period Tracker', logs: [] },
} satisfies Record<string, Method>;

export type MethodKey = keyof typeof METHODS;

/**
 * Looks at own keys only, so inherited names such as "toString" don't pass as a method. Accepting
 * unknown lets callers hand in request values and saved answers unchecked.
 */
export const isMethodKey = (key: unknown): key is MethodKey =>
  typeof key === 'string' && Object.hasOwn(METHODS, key);

/**
 * Has to stand above PERIOD_BUTTONS, which calls it while the module loads; buttonOf may follow
 * because function declarations are hoisted. The order of the codes becomes the order of the
 * buttons.
 */
const buttons = (codes: readonly ActivityCode[]) =>
  Object.fromEntries(codes.map((code) => [code, buttonOf(code)]));

function buttonOf(code: ActivityCode): ActivityIcon {
  // For ACTIVITY_LOG_SLEEP this gives the label "Sleep" and the icon "sleep", with the code itself
  // as the value.
  const [label, icon] = ACTIVITIES[code];
  return { value: code, label, icon };
}

/**
 * Built once and shared: the records spread in references to these groups, so changing a button in
 * one record would change it in all of them.
 */
const PERIOD_BUTTONS = {
  logPeriod: buttons([
    'ACTIVITY_LOG_PERIOD_LIGTH',
    'ACTIVITY_LOG_PERIOD_MEDIUM',
    'ACTIVITY_LOG_PERIOD_HEAVY',
  ]),
  logWeight: buttons(['ACTIVITY_LOG_WEIGHT']),
  logSleep: buttons(['ACTIVITY_LOG_SLEEP']),
  logWater: buttons(['ACTIVITY_LOG_WATER']),
};

/** The method in force as the app reads it, with the buttons of her log sheet. */
export function methodRecordOf(key: MethodKey, tracksPeriods: boolean): MethodRecord {
  // The Method annotation widens the exact table types, so that patterns can be read and defaulted
  // for methods that don't have any.
  const { label, logs, patterns = {} }: Method = METHODS[key];
  // Comparing the key narrows its type to the two methods that NEW_PACK_BUTTONS knows.
  const newPack = key === 'THE_PILL' || key === 'THE_PATCH' ? NEW_PACK_BUTTONS[key] : undefined;
  // The new pack button comes first, then the logs in table order: THE_PATCH gets New Pack, Patch
  // Applied, Patch Removed and Took Plan B. The period groups stand beside activities, not in it,
  // so PERIOD_TRACKER has empty activities and shows buttons only when tracksPeriods is true. Of
  // the patterns only the labels go out; the day counts stay here.
  return {
    value: key,
    label,
    calendarPatterns: Object.fromEntries(
      Object.entries(patterns).map(([value, pattern]) => [value, { label: pattern.label }]),
    ),
    activities: { ...(newPack && { [NEW_PACK]: newPack }), ...buttons(logs) },
    ...(tracksPeriods && PERIOD_BUTTONS),
  };
}
