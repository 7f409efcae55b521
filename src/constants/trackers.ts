/** Tracker types, by API key. */
export const TRACK_VALUES = {
  PERIOD: 'PERIOD_TRACKER',
  CONTRACEPTION: 'CONTRACEPTION',
} as const;

export const TRACK_LABEL = {
  PERIOD: 'Period',
  CONTRACEPTION: 'Contraception',
  COMBINATION: 'Period and Contraception',
} as const;

export const TRACK_LIST = {
  PERIOD: { label: TRACK_LABEL.PERIOD, value: TRACK_VALUES.PERIOD },
  CONTRACEPTION: { label: TRACK_LABEL.CONTRACEPTION, value: TRACK_VALUES.CONTRACEPTION },
} as const;

/** The default cycle length in days. */
export const AVERAGE_PERIOD_LENGTH = 28;
/** The shortest and longest selectable cycle, in days. */
export const PERIOD_CYCLE_RANGE = [10, 60] as const;
/** The default period length in days. */
export const DEFAULT_PERIOD_DAYS_LAST = 4;
/** The longest selectable period, in days. */
export const MAX_PERIOD_DAYS = 20;
