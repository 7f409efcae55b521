import type { ReminderKey } from '#/constants/reminders';

export type ReminderOption = { label: string; value: number | string };

export type ReminderQuestion = {
  key: ReminderKey;
  index?: string;
  questions: { default: string };
  /** The lines of a closing step. */
  descriptions: { default: string[] };
  options?: ReminderOption[];
};

export type ReminderAnswer = { index: string; data: { selectedOption: ReminderOption['value'] } };

export type ReminderAnswers = Partial<Record<ReminderKey, ReminderAnswer>>;

export type NotificationReminder = {
  currentContraceptiveMethodKey?: string;
  question?: ReminderQuestion[];
  /** The answers that the server already has. */
  collectData?: ReminderAnswers;
};
