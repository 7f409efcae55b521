import type { IconName } from '#/constants/IconName';
import type { BCQuestionnaireStep, CheckIn } from '#/records/checkIn';
import { button } from '../actionPlans/buttons';
import { count, type Day, dayText, inWords } from '../time/days';
import { inLines } from '../tracking/rules/usage';

const next = (label: string) => button(label, 'NEXT');

const option = (value: string, label: string, icon: IconName, nextStep: number) => ({
  value,
  label,
  icon,
  userAction: { params: nextStep },
});

const welcome = (description: string): BCQuestionnaireStep => ({
  key: 'WELCOME',
  icon: 'welcome-calendar',
  question: "Let's catch up",
  description: `${description} A quick check-in brings your protection status up to date.`,
  actions: [next('Start')],
});

const SAVED: BCQuestionnaireStep = {
  key: 'SAVED',
  type: 'COMPLETE',
  question: 'Thank you for checking in',
  description:
    'Today shows your status and what to do next. You can correct any log in your history.',
  actions: [next('See my status')],
};

const LATE_IS_MISSED = 'A mini-pill that was over 3 hours late counts as missed.';

/** A single day takes one press. */
const askAboutDay = (day: Day, isMini: boolean): BCQuestionnaireStep[] => [
  {
    key: 'CONFIRM',
    type: 'CONFIRM',
    question: `Did you take your pill on ${inWords(day)}?`,
    description: isMini ? LATE_IS_MISSED : undefined,
    actions: [next('Yes'), button('No, or not sure', 'BACK', { params: 1 })],
  },
  SAVED,
];

const askAboutDays = (days: number, first: Day, isMini: boolean): BCQuestionnaireStep[] => [
  welcome(`Please confirm ${count(days, 'pill day')} since ${inWords(first)}.`),
  {
    key: 'STEP_1',
    type: 'QUESTION',
    question: 'Did you take your pill on those days?',
    description: inLines(
      'Your pack can help: look for pills that are still in it.',
      isMini && LATE_IS_MISSED,
    ),
    options: [
      option('ALL_TAKEN', 'Yes, every day', 'pill-no-missed', 2),
      { ...option('MISSED', 'I missed some', 'pill-has-missed', 3), preFilledAll: true },
      option('UNSURE', "I'm not sure", 'pill-unsure', 4),
    ],
    actions: [next('Next')],
  },
  {
    key: 'CONFIRM',
    type: 'CONFIRM',
    question: 'We will log these pills as taken',
    actions: [next('Confirm'), button('Go back', 'BACK', { params: 1 })],
  },
  {
    key: 'MISSED',
    type: 'INDICATE',
    question: 'Which pills did you miss?',
    description: 'If you are unsure about a day, mark it too.',
    actions: [next('Save')],
  },
  {
    key: 'INDICATE',
    type: 'INDICATE',
    question: 'Which pills do you know you took?',
    description: 'Mark at least one day. To be safe, those that you leave open count as missed.',
    actions: [next('Save')],
  },
  SAVED,
];

/** `packStart` is the first day of the current pack. */
export function pillCheckIn(days: Day[], packStart: Day, isMini: boolean): CheckIn {
  const [first = packStart] = days;
  return {
    items:
      days.length === 1 ? askAboutDay(first, isMini) : askAboutDays(days.length, first, isMini),
    // Newest first, so that the previous pack comes last, under its heading.
    options: days.toReversed().map((day) => ({
      value: dayText(day),
      label: day < packStart ? inWords(day) : dayText(day),
      isPreviousPack: day < packStart,
    })),
  };
}

export const patchCheckIn = (dueOn: Day, today: Day): CheckIn => ({
  items: [
    welcome(`A new patch was due on ${inWords(dueOn)}, and none is logged.`),
    {
      key: 'STEP_1',
      type: 'QUESTION',
      question: `Did you put on a new patch on ${inWords(dueOn)}?`,
      options: [
        { ...option('ON_TIME', 'Yes, on time', 'start-on-time', 3), preFilledAll: true },
        option('LATE', 'I put it on later', 'not-start-on-time', 2),
        option('UNSURE', 'No, or not sure', 'not-sure', 4),
      ],
      description:
        today - dueOn > 7
          ? 'Choose "Yes" only if you have also kept to your schedule since then.'
          : undefined,
      actions: [next('Next')],
    },
    {
      key: 'INDICATE',
      type: 'INDICATE',
      question: 'For how many days have you been back on schedule?',
      description:
        'Count from the day you put on the new patch: 1 is yesterday. If it was today, leave 0 and log it on Today.',
      actions: [next('Save')],
    },
    {
      key: 'ON_TIME',
      type: 'COMPLETE',
      question: 'Well done',
      description: `We will log your patches as on time since ${inWords(dueOn)}.`,
      actions: [next('Save')],
    },
    SAVED,
  ],
  options: Array.from({ length: today - dueOn }, (_, index) => ({
    value: index + 1,
    label: dayText(today - index - 1),
  })),
});
