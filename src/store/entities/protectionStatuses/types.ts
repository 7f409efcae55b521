import type { CycleRatingKey, PeriodStatusKey, ProtectionStatusKey } from '#/constants/statuses';
import type { BorderStyle } from '#/store/entities/journeys/types';

/** How protected she is, or where she is in her cycle, as the status ring shows it. */
export type ProtectionStatus = {
  status?: {
    value: ProtectionStatusKey | PeriodStatusKey;
    /** Absent while she has no method or told nothing of her periods. */
    label?: string;
    protectionPercentMessage?: string;
    hideLabel?: boolean;
  };
  /** The headline. */
  upperStatus?: string;
  shortMessage?: string;
  icon?: { name: string; type: 'image' };
  border?: BorderStyle;
  /** What it means for her and what to do next; in the period view how usual her cycle is. */
  message?: { value: CycleRatingKey | ProtectionStatusKey; label: string; message: string };
};

export type ProtectionStatusAnswer = {
  protectionStatus?: ProtectionStatus;
  /** The day of her pack or cycle, and how many it has. */
  myProgress?: { days: number; totalDays: number };
};
