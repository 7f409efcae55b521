import type { IconName } from '#/constants/IconName';
import type { CycleRatingKey, PeriodStatusKey, ProtectionStatusKey } from '#/constants/statuses';
import type { BorderStyle } from './journeys';

/** The protection or period status shown in the ring. */
export type ProtectionStatus = {
  status?: {
    value: ProtectionStatusKey | PeriodStatusKey;
    /** Absent without a method or period data. */
    label?: string;
    protectionPercentMessage?: string;
    hideLabel?: boolean;
  };
  /** The headline. */
  upperStatus?: string;
  shortMessage?: string;
  icon?: { name: IconName; type?: string };
  border?: BorderStyle;
  /** The explanation and next steps; in the period view, the cycle's regularity. */
  message?: { value: CycleRatingKey | ProtectionStatusKey; label: string; message: string };
  /** What to ask her, because it may change today's status: the check-in, or how long her IUD lasts. */
  question?: 'CHECK_IN' | 'USAGE';
};

export type ProtectionStatusAnswer = {
  protectionStatus?: ProtectionStatus;
  /** The day of the pack or cycle, and its length. */
  myProgress?: { days: number; totalDays: number };
};
