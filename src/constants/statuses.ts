/** What a status is drawn in: how protected she is, where she is in her cycle, how usual that cycle is. */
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
export type ProtectionStatusKey = Extract<
  StatusKey,
  'PROTECTED' | 'PROTECTION_AFFECTED' | 'NOT_PROTECTED' | 'NONE'
>;
export type PeriodStatusKey = Extract<StatusKey, `PERIOD_${string}`>;
export type CycleRatingKey = Exclude<StatusKey, ProtectionStatusKey | PeriodStatusKey>;

/** Shown on Today while she has told nothing to work a status out from. */
export const PERIOD_NONE_STATUS = 'No information of last period provided';
export const BC_NONE_STATUS = 'No contraceptive method selected';
