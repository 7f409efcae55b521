import type { ActionButton } from '#/store/entities/actionPlans/types';
import type { RecordId } from '#/store/schema';

/** Something that she logged: a pill, a patch, a note, her weight. */
export type ActivityLog = {
  id: RecordId;
  /** What it is, as an activity-log code. */
  value: string;
  label: string;
  icon: string;
  activityAt: string;
  updatedAt: string;
  /** Health logs say here what was entered. */
  data?: { name: string }[];
  note?: string;
  isNewPack?: boolean;
  contraceptiveMethodKey?: string;
  /** What the server forbids for this log. */
  notAllowedPermissions?: string[];
  /** The time as the log sheet shows it. */
  $activityAtText: string;
};

/** A log as it is sent. */
export type NewActivityLog = {
  value: string;
  activityAt: string;
  note?: string;
  isNewPack?: boolean;
  /** 1 yes, 2 no, 3 unsure. */
  isFirstDayPeriod?: 1 | 2 | 3 | null;
  /** How long what was inserted lasts, in months. */
  duration?: number;
  /** What was entered in a health log. */
  data?: { inputValue: string | number };
};

/** Something the server wants to say before a log is stored, with buttons that decide about it. */
export type LogNotice = { message: string; actions?: ActionButton[] };
