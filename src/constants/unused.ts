// Values that the API knows and the app does not use yet.
import { CONTRACEPTIVE_METHOD_ANSWERS } from './methods';
import { SWITCH_CONTRACEPTIVE_METHOD_VALUES } from './reminders';

export const AL_CONDOM_USED = 'ACTIVITY_LOG_CONDOM_USED';
export const AL_UNPROTECTED_SEX = 'ACTIVITY_LOG_UNPROTECTED_SEX';
export const AL_PATCH_OFF = 'ACTIVITY_LOG_PATCH_OFF';

/** The fields of a method that hold its health log options. */
export const HEALTH_LOGS_KEYS = ['logSleep', 'logWeight', 'logWater'] as const;

const { THE_PILL, THE_PATCH, IMPLANT, INJECTION, CONDOMS, IUD } = CONTRACEPTIVE_METHOD_ANSWERS;

/** The methods that a reminder can switch to. The screens show the server's options instead. */
export const SWITCH_PLAN_OPTIONS = [
  THE_PILL,
  THE_PATCH,
  IMPLANT,
  INJECTION,
  CONDOMS,
  IUD,
  { label: 'Other', value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.OTHER },
] as const;

/** The ways in which a reminder can end. */
export const THANK_TYPES = {
  PERFECT: 'PERFECT',
  PAUSE_BC: 'PAUSE_BC',
  SWITCH_BC: 'SWITCH_BC',
} as const;

export const MONTH_FORMAT = 'MM';
export const YEAR_FORMAT = 'YYYY';
export const HOUR_MINUTE_TEXT_FORMAT = 'H [hrs], m [mins]';
export const APPOINTMENT_DATE_RANGE_FORMAT = 'DD.MM.YYYY';
export const APPOINTMENT_DATE_TIME_FORMAT = 'DD.MM.YYYY HH:mm';
