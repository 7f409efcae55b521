/** What can be tracked, by the keys that the servers know. */
export const TRACK_VALUES = {
  PERIOD: 'PERIOD_TRACKER',
  CONTRACEPTION: 'CONTRACEPTION',
} as const;

/** Days from one period to the next, unless the user knows better. */
export const AVERAGE_PERIOD_LENGTH = 28;
/** The shortest and the longest cycle that can be chosen, in days. */
export const PERIOD_CYCLE_RANGE = [10, 60] as const;
/** Days that a period lasts, unless the user knows better. */
export const DEFAULT_PERIOD_DAYS_LAST = 4;
