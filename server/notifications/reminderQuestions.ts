import { CONTRACEPTIVE_METHOD_ANSWERS } from '#/constants/methods';
import {
  BC_REMINDER_KEYS,
  KEEP_RECORD_OPTIONS_VALUES,
  LANDING_OPTIONS_VALUES,
  METHOD_DESCRIPTION_REPLACE,
  type ReminderKey,
  SWITCH_CONTRACEPTIVE_METHOD_VALUES,
} from '#/constants/reminders';
import type { ReminderOption, ReminderQuestion } from '#/records/notificationReminders';
import { count } from '../time/days';

export const OPTIONS: Partial<Record<ReminderKey, ReminderOption[]>> = {
  LANDING: [
    { value: LANDING_OPTIONS_VALUES.YES, label: 'Yes, I have it' },
    { value: LANDING_OPTIONS_VALUES.NEED_REFILL, label: 'I need a refill' },
    { value: LANDING_OPTIONS_VALUES.SWITCH_BRAND, label: 'I want to try another brand' },
    { value: LANDING_OPTIONS_VALUES.NO, label: 'I’m not starting a new pack' },
  ],
  RECORD_KEEPING: [
    { value: KEEP_RECORD_OPTIONS_VALUES.NO_LONGER, label: 'I no longer need birth control' },
    { value: KEEP_RECORD_OPTIONS_VALUES.TAKE_ANOTHER_FORM, label: 'I’m switching methods' },
    { value: KEEP_RECORD_OPTIONS_VALUES.PREGNANCY, label: 'I’m planning a pregnancy' },
  ],
  // The app leaves out her current method.
  CONTRACEPTION_METHOD: [
    { value: CONTRACEPTIVE_METHOD_ANSWERS.THE_PILL.value, label: 'Pill' },
    { value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.THE_PATCH, label: 'Patch' },
    { value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.IMPLANT, label: 'Implant' },
    { value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.INJECTION, label: 'Injection' },
    { value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.CONDOMS, label: 'Condoms' },
    { value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.IUD, label: 'IUD' },
    { value: SWITCH_CONTRACEPTIVE_METHOD_VALUES.OTHER, label: 'Other' },
  ],
};

const CLOSING_LINES: Partial<Record<ReminderKey, string[]>> = {
  PERFECT: ['Perfect, you’re all set. Remember to log the first day of your new pack.'],
  RECORD_KEEPING_NOTED: [
    'Thank you, we’ve noted that. Once you stop, you can become pregnant straight away.',
    'Update My Birth Control in your profile to stop these reminders.',
  ],
  CONTRACEPTION_METHOD_NOTED: [
    `Noted: ${METHOD_DESCRIPTION_REPLACE}. Ask a doctor how to switch without a gap in protection.`,
    'Once you have switched, update My Birth Control in your profile.',
  ],
};

function whenDue(daysLeft: number) {
  if (daysLeft > 0) return `is due in ${count(daysLeft, 'day')}`;
  return daysLeft === 0 ? 'is due today' : `was due ${count(-daysLeft, 'day')} ago`;
}

export function reminderQuestions(firstName: string | undefined, daysLeft: number) {
  const texts: Partial<Record<ReminderKey, string>> = {
    LANDING: `Hi ${firstName ?? 'there'}, your next pack ${whenDue(daysLeft)}. Do you have it ready?`,
    RECORD_KEEPING: 'May we ask why you’re stopping?',
    CONTRACEPTION_METHOD: 'Which method are you switching to?',
  };
  return BC_REMINDER_KEYS.map(
    (key, index): ReminderQuestion => ({
      key,
      index: `SCREEN_${index + 1}`,
      questions: { default: texts[key] ?? '' },
      descriptions: { default: CLOSING_LINES[key] ?? [] },
      options: OPTIONS[key],
    }),
  );
}
