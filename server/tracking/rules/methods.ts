import type { CalendarPattern } from '#/constants/calendarPatterns';
import { PATCH_ANSWERS, PILL_ANSWERS, RING_ANSWERS } from '#/constants/calendarPatterns';
import type { IconName } from '#/constants/IconName';
import { CONTRACEPTIVE_METHOD_ANSWERS, type ContraceptiveMethodKey } from '#/constants/methods';
import type { ActivityIcon, MethodRecord } from '#/records/users';

export type MethodKey = ContraceptiveMethodKey;

/** Label and icon of each log code. */
export const ACTIVITIES = {
  ACTIVITY_LOG_PILL_TAKEN: ['Pill Taken', 'pill-taken'],
  ACTIVITY_LOG_PATCH_APPLIED: ['Patch Applied', 'patch-applied'],
  ACTIVITY_LOG_PATCH_OFF: ['Patch Removed', 'patch-removed'],
  ACTIVITY_LOG_RING_INSERTED: ['Ring Inserted', 'ring-inserted'],
  ACTIVITY_LOG_RING_REMOVED: ['Ring Removed', 'ring-removed'],
  ACTIVITY_LOG_NEW_INJECTION: ['New Injection', 'new-injection'],
  ACTIVITY_LOG_NEW_IMPLANT: ['New Implant', 'new-implant'],
  ACTIVITY_LOG_REMOVED_IMPLANT: ['Implant Removed', 'removed-implant'],
  ACTIVITY_LOG_IUD_INSERTED: ['IUD Inserted', 'iud-inserted'],
  ACTIVITY_LOG_IUD_REMOVED: ['IUD Removed', 'iud-off'],
  ACTIVITY_LOG_CONDOM_USED: ['Condom Used', 'condom-used'],
  ACTIVITY_LOG_DIAPHRAGM_USED: ['Diaphragm Used', 'diaphragm-used'],
  ACTIVITY_LOG_UNPROTECTED_SEX: ['Unprotected Sex', 'unprotected-sex-condom'],
  ACTIVITY_LOG_PLAN_B: ['Took Plan B', 'took-plan-b'],
  ACTIVITY_LOG_VOMITED: ['Was Sick', 'vomiting'],
  ACTIVITY_LOG_PERIOD_LIGTH: ['Light Flow', 'period-light'],
  ACTIVITY_LOG_PERIOD_MEDIUM: ['Medium Flow', 'period-medium'],
  ACTIVITY_LOG_PERIOD_HEAVY: ['Heavy Flow', 'period-heavy'],
  ACTIVITY_LOG_WEIGHT: ['Weight', 'weight'],
  ACTIVITY_LOG_SLEEP: ['Sleep', 'sleep'],
  ACTIVITY_LOG_WATER: ['Water', 'water'],
  ACTIVITY_LOG_ADD_NOTE: ['Note', 'add-note'],
  ACTIVITY_LOG_MEDICATION: ['Medication', 'medication'],
} as const satisfies Record<string, readonly [label: string, icon: IconName]>;

export type ActivityCode = keyof typeof ACTIVITIES;

export const isActivityCode = (code: unknown): code is ActivityCode =>
  typeof code === 'string' && Object.hasOwn(ACTIVITIES, code);

/** Days with hormones, then days without; after them the next pack starts. */
export type Pattern = { active: number; off: number; offIs?: 'placebo' | 'break' };

/** How pill, patch and ring can be used. */
export const PATTERNS = {
  DAYS_21_BREAK_7: { active: 21, off: 7, offIs: 'break' },
  DAYS_28_PLACEBO_7: { active: 21, off: 7, offIs: 'placebo' },
  DAYS_28: { active: 24, off: 4, offIs: 'placebo' },
  DAYS_24: { active: 24, off: 0 },
  DAYS_21: { active: 21, off: 0 },
  WEEK_ONCE_BREAK_1: { active: 21, off: 7, offIs: 'break' },
  WEEK_ONCE_BREAK_0: { active: 21, off: 0 },
  WEEK_3_BREAK_1: { active: 21, off: 7, offIs: 'break' },
  WEEK_3_BREAK_0: { active: 21, off: 0 },
} satisfies Record<string, Pattern>;

/** Mini-pills come in packs of 28 with no break. */
const MINI_PILL_PACK: Pattern = { active: 28, off: 0 };

type Method = {
  /** Effectiveness over a year of typical use (US CDC, 2024). */
  effect?: string;
  /** Its log codes, in button order. */
  logs: readonly ActivityCode[];
  /** The patterns to choose from. */
  patterns?: Record<string, CalendarPattern>;
  /** The default pattern. */
  pattern?: Pattern;
  /**
   * Its name for the middle of a sentence. Set only if its hormones affect bleeding,
   * in which case fertile days and cycle ratings don't apply.
   */
  hormones?: string;
};

const SEX: readonly ActivityCode[] = [
  'ACTIVITY_LOG_CONDOM_USED',
  'ACTIVITY_LOG_UNPROTECTED_SEX',
  'ACTIVITY_LOG_PLAN_B',
];

export const METHODS: Record<MethodKey, Method> = {
  THE_PILL: {
    effect: '93% effective in typical use',
    logs: ['ACTIVITY_LOG_PILL_TAKEN', 'ACTIVITY_LOG_VOMITED', 'ACTIVITY_LOG_PLAN_B'],
    patterns: PILL_ANSWERS,
    pattern: PATTERNS.DAYS_21_BREAK_7,
    hormones: 'the pill',
  },
  MINI_PILL: {
    effect: '93% effective in typical use',
    logs: ['ACTIVITY_LOG_PILL_TAKEN', 'ACTIVITY_LOG_VOMITED', 'ACTIVITY_LOG_PLAN_B'],
    pattern: MINI_PILL_PACK,
    hormones: 'the mini-pill',
  },
  THE_PATCH: {
    effect: '93% effective in typical use',
    logs: ['ACTIVITY_LOG_PATCH_APPLIED', 'ACTIVITY_LOG_PATCH_OFF', 'ACTIVITY_LOG_PLAN_B'],
    patterns: PATCH_ANSWERS,
    pattern: PATTERNS.WEEK_ONCE_BREAK_1,
    hormones: 'the patch',
  },
  THE_RING: {
    effect: '93% effective in typical use',
    logs: ['ACTIVITY_LOG_RING_INSERTED', 'ACTIVITY_LOG_RING_REMOVED', 'ACTIVITY_LOG_PLAN_B'],
    patterns: RING_ANSWERS,
    pattern: PATTERNS.WEEK_3_BREAK_1,
    hormones: 'the ring',
  },
  INJECTION: {
    effect: '96% effective in typical use',
    logs: ['ACTIVITY_LOG_NEW_INJECTION', 'ACTIVITY_LOG_PLAN_B'],
    hormones: 'the injection',
  },
  IMPLANT: {
    effect: 'Over 99% effective',
    logs: ['ACTIVITY_LOG_NEW_IMPLANT', 'ACTIVITY_LOG_REMOVED_IMPLANT'],
    hormones: 'the implant',
  },
  IUD: {
    effect: 'Over 99% effective',
    logs: ['ACTIVITY_LOG_IUD_INSERTED', 'ACTIVITY_LOG_IUD_REMOVED'],
    /** Not for a copper IUD. */
    hormones: 'your IUD',
  },
  CONDOMS: { effect: '87% effective in typical use', logs: SEX },
  DIAPHRAGM: {
    effect: '83% effective in typical use',
    logs: ['ACTIVITY_LOG_DIAPHRAGM_USED', ...SEX],
  },
  WITHDRAWAL: { effect: '80% effective in typical use', logs: SEX },
  RHYTHM_METHOD: { effect: '77% effective in typical use', logs: SEX },
  NONE: { logs: SEX },
  PERIOD_TRACKER: { logs: [] },
};

export const isMethodKey = (key: unknown): key is MethodKey =>
  typeof key === 'string' && Object.hasOwn(METHODS, key);

const methodLabel = (key: MethodKey) =>
  key === 'PERIOD_TRACKER' ? 'Period Tracker' : CONTRACEPTIVE_METHOD_ANSWERS[key].label;

/** Not a log of its own: it marks the pill or patch logged with it as the first of a pack. */
export const NEW_PACK = 'ACTIVITY_LOG_STARTED_NEW_PACK';
const NEW_PACK_LABEL = 'New Pack';
const NEW_PACK_ICONS: Partial<Record<MethodKey, IconName>> = {
  THE_PILL: 'new-pack-pill',
  THE_PATCH: 'new-pack-patch',
};

/** Label and icon of a log, with those of the button that she pressed for a new pack. */
export function activityOf(log: {
  value: ActivityCode;
  isNewPack: boolean;
  contraceptiveMethodKey: MethodKey;
}): readonly [label: string, icon: IconName] {
  const newPackIcon = log.isNewPack && NEW_PACK_ICONS[log.contraceptiveMethodKey];
  return newPackIcon ? [NEW_PACK_LABEL, newPackIcon] : ACTIVITIES[log.value];
}

const buttons = (codes: readonly ActivityCode[]): Record<string, ActivityIcon> =>
  Object.fromEntries(
    codes.map((code) => {
      const [label, icon] = ACTIVITIES[code];
      return [code, { value: code, label, icon }];
    }),
  );

export const PERIOD_CODES: readonly ActivityCode[] = [
  'ACTIVITY_LOG_PERIOD_LIGTH',
  'ACTIVITY_LOG_PERIOD_MEDIUM',
  'ACTIVITY_LOG_PERIOD_HEAVY',
];

const PERIOD_BUTTONS = {
  logPeriod: buttons(PERIOD_CODES),
  logWeight: buttons(['ACTIVITY_LOG_WEIGHT']),
  logSleep: buttons(['ACTIVITY_LOG_SLEEP']),
  logWater: buttons(['ACTIVITY_LOG_WATER']),
};

/** What a period tracker logs besides her periods. */
const PERIOD_TRACKER_CODES: readonly ActivityCode[] = [
  'ACTIVITY_LOG_WEIGHT',
  'ACTIVITY_LOG_SLEEP',
  'ACTIVITY_LOG_WATER',
  'ACTIVITY_LOG_PLAN_B',
];

/** The method record as the app reads it, with the log sheet's buttons. */
export function methodRecordOf(key: MethodKey, tracksPeriods: boolean): MethodRecord {
  const { logs, patterns = {} } = METHODS[key];
  const newPackIcon = NEW_PACK_ICONS[key];
  const newPack = newPackIcon && { value: NEW_PACK, label: NEW_PACK_LABEL, icon: newPackIcon };
  return {
    value: key,
    label: methodLabel(key),
    calendarPatterns: Object.fromEntries(
      Object.values(patterns).map(({ value, label }) => [value, { label }]),
    ),
    activities: { ...(newPack && { [NEW_PACK]: newPack }), ...buttons(logs) },
    ...(tracksPeriods && PERIOD_BUTTONS),
    searchActivities: buttons([
      ...logs,
      ...(tracksPeriods ? PERIOD_CODES : []),
      ...(key === 'PERIOD_TRACKER' ? PERIOD_TRACKER_CODES : []),
      'ACTIVITY_LOG_MEDICATION',
      'ACTIVITY_LOG_ADD_NOTE',
    ]),
  };
}
