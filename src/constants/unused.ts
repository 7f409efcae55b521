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

/** Check-in answers, by step, after which a patch user's previous pack is not asked about. */
export const QUESTION_HIDDEN_PREV_PACK = {
  2: { type: 'QUESTION', answer: 'YES' },
  5: { type: 'QUESTION', answer: 'NO' },
} as const;

/** Route names that no navigator holds. */
export const ROUTES_WITHOUT_SCREEN = [
  'STACK_NFW_HOME',
  'STACK_NFW_INSIGHTS',
  'TOP_TAB_AUTH',
  'SCREEN_HOME',
  'SCREEN_QUESTIONNAIRE_2',
  'SCREEN_QUESTIONNAIRE_7',
  'SCREEN_MDQ_BIRTH_CONTROL_REQUEST_3',
  'SCREEN_TELEHEALTH_BIRTH_CONTROL_TELECONSULTATION_QUESTION_THREE',
  'SCREEN_TELEHEALTH_MENSTRUAL_HEALTH_SORRY_PAGE',
  'SCREEN_HAIR_LOSS_TELECONSULTATION_SORRY_PAGE',
  'SCREEN_NOT_AVAILABLE_COUNTRY',
  'SCREEN_NFW_GET_CARE',
] as const;
