const GREEN = { color: '#36995E', text: '#2A7149' };
const YELLOW = { color: '#DEBF5A', text: '#7A5E0F' };
const RED = { color: '#D07C69', text: '#A34A36' };
const GREY = { color: '#2C41424D', text: '#2C4142' };

/** Colours for protection statuses, cycle phases and cycle ratings. Text colours are darker, for contrast. */
export const PROTECTION_STATUS = {
  PROTECTED: GREEN,
  NOT_PROTECTED: RED,
  PROTECTION_AFFECTED: YELLOW,
  NONE: { ...GREY, color: '#2C414280' },
  PERIOD_PREDICTED: RED,
  PERIOD_FERTILE: { color: '#457672', text: '#457672' },
  PERIOD_IN: GREY,
  PERIOD_LATE: GREY,
  PERIOD_NORMAL: GREY,
  ABNORMAL: RED,
  SLIGHTLY_ABNORMAL: YELLOW,
  NORMAL: GREEN,
  NORMAL_DAY: GREY,
} as const;
type StatusKey = keyof typeof PROTECTION_STATUS;
export type ProtectionStatusKey = Extract<
  StatusKey,
  'PROTECTED' | 'PROTECTION_AFFECTED' | 'NOT_PROTECTED' | 'NONE'
>;
export type PeriodStatusKey = Extract<StatusKey, `PERIOD_${string}`>;
export type CycleRatingKey = Exclude<StatusKey, ProtectionStatusKey | PeriodStatusKey>;

const COLORS_BY_KEY: Partial<Record<string, typeof GREEN>> = PROTECTION_STATUS;

/** Undefined for a value that this version of the app does not know. */
export const getStatusColors = (value = '') => COLORS_BY_KEY[value];

/** Shown on Today when there is no data to calculate a status from. */
export const PERIOD_NONE_STATUS = 'No information of last period provided';
export const BC_NONE_STATUS = 'No contraceptive method selected';
