/** The steps of a birth-control reminder, in order. */
export const BC_REMINDER_KEYS = [
  'LANDING',
  'PERFECT',
  'RECORD_KEEPING',
  'RECORD_KEEPING_NOTED',
  'CONTRACEPTION_METHOD',
  'CONTRACEPTION_METHOD_NOTED',
] as const;
export type ReminderKey = (typeof BC_REMINDER_KEYS)[number];

export const LANDING_OPTIONS_VALUES = { YES: 1, NEED_REFILL: 2, SWITCH_BRAND: 3, NO: 4 } as const;

export const KEEP_RECORD_OPTIONS_VALUES = {
  NO_LONGER: 1,
  TAKE_ANOTHER_FORM: 2,
  PREGNANCY: 3,
} as const;

/** The reminder's own values: only the patch's equals the app's method key. */
export const SWITCH_CONTRACEPTIVE_METHOD_VALUES = {
  IUD: 'THE_IUD',
  INJECTION: 'THE_INJECTION',
  CONDOMS: 'THE_CONDOM',
  THE_PATCH: 'THE_PATCH',
  IMPLANT: 'THE_IMPLANT',
  OTHER: 'THE_OTHER',
} as const;

/** In a closing text, stands for the name of the new method. */
export const METHOD_DESCRIPTION_REPLACE = ':method';
