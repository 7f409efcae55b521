/** How protected she is. */
export const STATUS_PROTECTED = 'PROTECTED';
export const STATUS_PROTECTION_AFFECTED = 'PROTECTION_AFFECTED';
export const STATUS_NOT_PROTECTED = 'NOT_PROTECTED';
export const STATUS_NONE = 'NONE';

/** Where she is in her cycle. */
export const PERIOD_PREDICTED = 'PERIOD_PREDICTED';
export const PERIOD_FERTILE = 'PERIOD_FERTILE';
export const PERIOD_IN = 'PERIOD_IN';
export const PERIOD_LATE = 'PERIOD_LATE';
export const PERIOD_NORMAL = 'PERIOD_NORMAL';

/** How usual her cycle is. */
export const ABNORMAL = 'ABNORMAL';
export const SLIGHTLY_ABNORMAL = 'SLIGHTLY_ABNORMAL';
export const NORMAL = 'NORMAL';
export const NORMAL_DAY = 'NORMAL_DAY';

export const PROTECTION_STATUS = {
  PROTECTED: { color: '#36995E' },
  NOT_PROTECTED: { color: '#D07C69' },
  PROTECTION_AFFECTED: { color: '#DEBF5A' },
  NONE: { color: '#2C414280' },
  PERIOD_PREDICTED: { color: '#D07C69' },
  PERIOD_FERTILE: { color: '#457672' },
  PERIOD_IN: { color: '#2C41424D' },
  PERIOD_LATE: { color: '#2C41424D' },
  PERIOD_NORMAL: { color: '#2C41424D' },
  ABNORMAL: { color: '#D07C69' },
  SLIGHTLY_ABNORMAL: { color: '#DEBF5A' },
  NORMAL: { color: '#36995E' },
  NORMAL_DAY: { color: '#2C41424D' },
} as const;
export type StatusKey = keyof typeof PROTECTION_STATUS;
export type ProtectionStatusKey =
  | typeof STATUS_PROTECTED
  | typeof STATUS_PROTECTION_AFFECTED
  | typeof STATUS_NOT_PROTECTED
  | typeof STATUS_NONE;
export type PeriodStatusKey = Extract<StatusKey, `PERIOD_${string}`>;
export type CycleRatingKey = Exclude<StatusKey, ProtectionStatusKey | PeriodStatusKey>;

/** Shown on Today while she has told nothing to work a status out from. */
export const PERIOD_NONE_STATUS = 'No information of last period provided';
export const BC_NONE_STATUS = 'No contraceptive method selected';
