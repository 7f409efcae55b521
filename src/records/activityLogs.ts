import type { IconName } from '#/constants/IconName';
import type { ActionButton } from './actionPlans';
import type { RecordId } from './RecordId';

/** A logged activity: a pill, a patch, a note, a weight. */
export type ActivityLog = {
  id: RecordId;
  /** The activity-log code. */
  value: string;
  label: string;
  icon: IconName;
  activityAt: string;
  updatedAt: string;
  /** The entered values of a health log. */
  data?: { name: string }[];
  note?: string;
  isNewPack?: boolean;
  contraceptiveMethodKey?: string;
  /** Actions that the server does not allow on this log. */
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
  /** Whether an emergency pill is one with ulipristal; absent if she doesn't know. */
  isUlipristal?: boolean;
  /** She logs a pill again: her last emergency pill, to tell which one it was, or last night's, on its own day. */
  isSamePill?: boolean;
  /** Whether the new one came off on the day of a change, or was put on. */
  isNewOne?: boolean;
  /** Whether a pill in a planned break is a placebo pill. */
  isPlacebo?: boolean;
  /** The lifespan of an IUD, implant or injection, in months. */
  duration?: number;
  /** What was entered in a health log. */
  data?: { inputValue: string | number };
};

/** A notice shown before a log is stored, with buttons that confirm or cancel it. */
export type LogNotice = { message: string; actions?: ActionButton[] };
