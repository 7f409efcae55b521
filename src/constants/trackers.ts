/** What can be tracked, by the keys that the servers know. */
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

/** Days from one period to the next, unless the user knows better. */
export const AVERAGE_PERIOD_LENGTH = 28;
/** The shortest and the longest cycle that can be chosen, in days. */
export const PERIOD_CYCLE_RANGE = [10, 60] as const;
/** Days that a period lasts, unless the user knows better. */
export const DEFAULT_PERIOD_DAYS_LAST = 4;
