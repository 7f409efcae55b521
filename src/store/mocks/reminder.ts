import {
  BC_REMINDER_KEYS,
  KEEP_RECORD_OPTIONS_VALUES,
  LANDING_OPTIONS_VALUES,
  METHOD_DESCRIPTION_REPLACE,
  type ReminderKey,
  SWITCH_CONTRACEPTIVE_METHOD_VALUES,
} from '#/constants/reminders';
import type { NotificationReminder } from '#/records/notificationReminders';
import { ENDPOINTS } from '../endpoints';
import type { SampleSet } from './SampleSet';

const NO_ACTION = { label: 'NONE', value: 'NONE', userAction: {} };
const REFILL = {
  label: 'Birth control refill',
  value: 'GOTO_SCREEN',
  userAction: { value: 'NAVIGATE_TO', route: null, params: 'BC_SCREEN' },
};
const actions = [{ label: 'Continue', value: 'NEXT', userAction: { value: 'NEXT', params: null } }];

const option = (value: number | string, label: string, action: object = NO_ACTION) => ({
  value,
  label,
  action,
});

const indexOf = (key: ReminderKey) => `SCREEN_${BC_REMINDER_KEYS.indexOf(key) + 1}`;

const step = (key: ReminderKey, question: string, ...lines: string[]) => ({
  key,
  icon: null,
  questions: { default: question },
  descriptions: { default: lines, sub: '' },
  index: indexOf(key),
});

const ask = (key: ReminderKey, question: string, options: ReturnType<typeof option>[]) => ({
  ...step(key, question),
  options,
  actions,
});

const unanswered = (key: ReminderKey) => ({ index: indexOf(key), data: { selectedOption: '' } });

const { THE_PATCH, IMPLANT, INJECTION, CONDOMS, IUD, OTHER } = SWITCH_CONTRACEPTIVE_METHOD_VALUES;

const question = [
  ask('LANDING', 'Hi Chloe, your next pack is due in 3 days. Do you have it ready?', [
    option(LANDING_OPTIONS_VALUES.YES, 'Yes'),
    option(LANDING_OPTIONS_VALUES.NEED_REFILL, 'I need a refill', REFILL),
    option(LANDING_OPTIONS_VALUES.SWITCH_BRAND, 'I want another brand', REFILL),
    option(LANDING_OPTIONS_VALUES.NO, 'No'),
  ]),
  { ...step('PERFECT', '', 'Perfect, you’re all set.'), actions },
  ask('RECORD_KEEPING', 'Why are you stopping?', [
    option(KEEP_RECORD_OPTIONS_VALUES.NO_LONGER, 'I no longer need it'),
    option(KEEP_RECORD_OPTIONS_VALUES.TAKE_ANOTHER_FORM, 'I’m switching methods'),
    option(KEEP_RECORD_OPTIONS_VALUES.PREGNANCY, 'I’m planning a pregnancy'),
  ]),
  step('RECORD_KEEPING_NOTED', '', 'Thank you, we’ve noted that.'),
  ask('CONTRACEPTION_METHOD', 'Which method are you switching to?', [
    option(THE_PATCH, 'Patch'),
    option(IMPLANT, 'Implant'),
    option(INJECTION, 'Injection'),
    option(CONDOMS, 'Condoms'),
    option(IUD, 'IUD'),
    option(OTHER, 'Other'),
  ]),
  step('CONTRACEPTION_METHOD_NOTED', '', `Noted: ${METHOD_DESCRIPTION_REPLACE}.`),
];

const sample: NotificationReminder = {
  currentContraceptiveMethodKey: 'THE_PATCH',
  question,
  collectData: {
    LANDING: unanswered('LANDING'),
    RECORD_KEEPING: unanswered('RECORD_KEEPING'),
    CONTRACEPTION_METHOD: unanswered('CONTRACEPTION_METHOD'),
  },
};

export const reminder: SampleSet = { [ENDPOINTS.NOTIFICATION_REMINDERS]: { get: sample } };
