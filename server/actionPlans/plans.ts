/**
 * The texts of the action plans. Facts follow `tracking/rules`; tips on infections follow the UK's
 * National Health Service. Any page can be reached by swiping, so each one names its own situation.
 */

import {
  BLEEDING_SETTLES_IN,
  CONDOMS_AFTER_VOMITING,
  CONDOMS_IN_DIARRHOEA,
  LONG_ILLNESS,
} from '#/constants/healthFacts';
import type { IconName } from '#/constants/IconName';
import { TEST_AFTER_SEX } from '#/constants/pregnancyTest';
import type { ActionButton } from '#/records/actionPlans';
import type { Hours } from '../time/days';
import {
  EMERGENCY_DAYS,
  emergencyAdviceIn,
  emergencyStepIn,
  type LastDays,
  LEVONORGESTREL_HOURS,
  NOT_IF_USED_BEFORE,
  NOT_NEEDED,
  PROVIDER,
} from '../tracking/rules/emergency';
import { WEAKENED } from '../tracking/rules/medicines';
import type { MethodKey } from '../tracking/rules/methods';
import { asksToAnswer } from '../tracking/rules/unanswered';
import { inLines, steps } from '../tracking/rules/usage';
import { button, CHAT, CHECK_IN_NOW, EMERGENCY_PILL } from './buttons';

/** Pages count from 0. */
const goTo = (page: number, label: string) => button(label, 'NEXT', { params: page });
const LOG = button('Log it now', 'SHOW_LOG');
const LOG_SYMPTOM = button('Log a symptom', 'SHOW_LOG', { params: 'symptoms' });
const LOG_MEDICINE = button('Log a medicine', 'SHOW_LOG');
const DONE = button('Done', 'FORM_SUBMIT_AND_EXIT');
const NOT_NOW = button('Not now', 'EXIT');
const ALARM = button('I will set an alarm', 'SET_ALARM');
const DOCTOR = button('Book a consultation', 'BOOK_CONSULTATION');
const DOCTOR_CHAT = button('Chat with a doctor', 'CHAT_WITH_DOCTOR');
const CHANGE = button('Choose a method', 'CHANGE_METHOD');
const EXPLAIN_STATUS = button('What my status means', 'NAVIGATE_TO', {
  route: { route: 'SCREEN_PROTECTION_STATUS_INFO' },
});

/** For employees only: a health need of the Get Care directory. */
const findCare = (label: string, healthNeedId: number) =>
  button(label, 'NAVIGATE_TO', { route: String(healthNeedId), params: { categoryLevel: 2 } });

/** Replaces the live chat for employees. */
export const CONCIERGE = button('Chat with concierge team', 'NAVIGATE_TO', {
  route: { route: 'SCREEN_NFW_CONVERSATION_SCREEN' },
});

export type Plan = {
  value: string;
  label: string;
  icon: IconName;
  /** The methods that it is for; all by default. */
  methods?: readonly MethodKey[];
  /** Listed first while the user is not fully protected. */
  isUrgent?: boolean;
  /** A plan without pages opens one of the app's own period explainers. */
  pages?: Page[] | ((status: Status) => Page[]);
  /** The page with which it ends for her, if only a button leads to the ones after it. */
  endsAt?: (status: Status) => number | undefined;
};

/** Her status of this moment. */
export type Status = Partial<LastDays> & {
  advice: string[];
  /** Since the latest unprotected sex that she has logged. */
  hoursSinceSex?: Hours;
  /** In the last days, and she was not sick after it. */
  hasTakenEmergencyPill?: boolean;
  /** There is something to log now. */
  isPending?: boolean;
  /** By her logs all is well, so what brings her to a plan may not be logged yet. */
  mayLackLog?: boolean;
  /** Whether a medicine weakens her method; undefined if the app doesn't know that one. */
  isWeakened?: boolean;
  /** Whether one weakens emergency pills, which it does whatever her method is. */
  hasInterferingMedicine?: boolean;
};
type Page = [text: string, ...buttons: ActionButton[]];

/** The characters that fit on a small phone, on the first page with her buttons. */
const MAX_TEXT = { first: 150, later: 220 };

/** Begins a page of its own. */
const BY_YOUR_LOGS = 'By your logs:';

/** Consecutive steps share a page as long as they fit on it. */
function joinSteps(first: string, others: string[]): Page[] {
  const pages = [[first]];
  for (const step of others) {
    const page = pages.at(-1) ?? [];
    const max = pages.length === 1 ? MAX_TEXT.first : MAX_TEXT.later;
    if (step === BY_YOUR_LOGS || inLines(page, step).length > max) pages.push([step]);
    else page.push(step);
  }
  return pages.map((page) => [inLines(page), ...(page.some(asksToAnswer) ? [CHECK_IN_NOW] : [])]);
}

/**
 * Her status, with the buttons for what to do now. Emergency contraception can't wait: it has the first page
 * once she has logged the sex, and else the second.
 */
function pagesOf(
  { advice, hoursSinceSex = 0 }: Status,
  buttons: ActionButton[],
  { afterSex, more = [] }: { afterSex?: Page; more?: ActionButton[] } = {},
): Page[] {
  const logged = emergencyAdviceIn(advice);
  const question = emergencyStepIn(advice);
  const [first = '', ...others] = advice.filter(
    (step) => step !== question && !logged.includes(step),
  );
  const [[text, ...checkIn] = [first], ...later] = joinSteps(first, others);
  const now: Page = [text, ...(asksToAnswer(first) ? [] : buttons), ...checkIn];
  const isLate = logged.length > 0 && hoursSinceSex > LEVONORGESTREL_HOURS;
  const sexPage = afterSex ?? [
    inLines(logged, question),
    ...(isLate ? [] : [EMERGENCY_PILL]),
    CHAT,
    DOCTOR,
  ];
  if (logged.length > 0) return [sexPage, [...now, ...more], ...later];
  if (!afterSex && !question) return [[...now, ...more], ...later];
  return [[...now, goTo(1, 'I had sex without a condom'), ...more], sexPage, ...later];
}

/**
 * A plan about her own method says the same as her status, and how to log what the status doesn't know. If that may be
 * what the plan is named for, it first says what to do about it.
 */
const fromStatus =
  (howToLog: string, { ifHappened, more = [] }: { ifHappened?: string; more?: ActionButton[] }) =>
  (status: Status): Page[] => {
    const isUnlogged =
      status.mayLackLog && ifHappened && emergencyAdviceIn(status.advice).length === 0;
    const advice = steps(isUnlogged && [ifHappened, BY_YOUR_LOGS], status.advice);
    const isPending = status.isPending || isUnlogged;
    const [now = [''], ...later] = pagesOf({ ...status, advice }, isPending ? [LOG] : []);
    const correct = goTo(later.length + 1, 'That is not what happened');
    return [
      [...now, ...(isPending || later.length > 0 ? [] : [DONE]), { ...correct, isSecondary: true }],
      ...later,
      [inLines('Did something else happen?', howToLog), LOG, ...more, DONE],
    ];
  };

const AFTER_SEX_ON_MEDICINE: Page = [
  `If you had sex without a condom in the last 5 days while you were not protected, ask ${PROVIDER} today and name the medicine. It weakens emergency pills too; a copper IUD is not affected.`,
  DOCTOR_CHAT,
  DOCTOR,
  DONE,
];

/** Up to 3 days after sex, and up to 5. */
const EMERGENCY_CONTRACEPTION: Page[] = [
  [
    `In the first 3 days after sex an emergency pill still works, and better the sooner you take it: ask ${PROVIDER} today.\nA copper IUD works best of all and then protects you for years.`,
    EMERGENCY_PILL,
    CHAT,
    DOCTOR,
    DONE,
  ],
  [
    `3 to 5 days after sex you can still act: ask ${PROVIDER} today for a pill with ulipristal, or for a copper IUD. Ordinary emergency pills work poorly after 3 days.`,
    CHAT,
    DOCTOR,
    DONE,
  ],
];

/** Offered after a medicine that weakens hormonal birth control has been logged. */
export const MEDICATION_PLAN: Plan = {
  value: 'MEDICATION_AFFECTING_BC',
  label: 'Medication Affecting Birth Control',
  icon: 'acp-affect-bc',
  pages(status) {
    const { isWeakened } = status;
    if (isWeakened) {
      const more = [EXPLAIN_STATUS, DONE];
      return pagesOf(status, [], { afterSex: AFTER_SEX_ON_MEDICINE, more });
    }
    if (isWeakened === false) {
      return [
        [
          'You logged a medicine that can weaken hormonal birth control. It does not affect what you use. It does affect emergency pills, so mention the medicine if you ever need one.',
          DONE,
        ],
      ];
    }
    return [
      [
        'You logged a medicine that can weaken hormonal birth control. Which method do you use?',
        goTo(1, 'Pill, patch, ring or implant'),
        goTo(2, 'Another method, or none'),
      ],
      [
        'With a pill, patch, ring or implant: keep using it, and add condoms while you take the medicine and for 28 days after.\nNever stop a medicine by yourself. If you need it for long, ask a doctor about another method.',
        goTo(3, 'I had sex without a condom'),
        EXPLAIN_STATUS,
        DONE,
      ],
      [
        'The three-month injection, IUDs and methods without hormones are not affected. Emergency pills are, so mention the medicine if you ever need one.',
        DONE,
      ],
      AFTER_SEX_ON_MEDICINE,
    ];
  },
};

/** What those who were protected read first, and may not need to read on. */
function protectedThen(status: Status): Page[] {
  const { wasProtected, ifUsedBefore, inDoubt, exceptDrospirenone, promise } = status;
  if (ifUsedBefore) {
    return [
      [NOT_IF_USED_BEFORE, { ...DONE, label: 'Yes, I have' }, goTo(1, 'No, or I am not sure')],
    ];
  }
  if (!wasProtected && !inDoubt) return [];
  return [
    [
      inLines(
        inDoubt ??
          (exceptDrospirenone
            ? 'You need no emergency contraception, unless your package says drospirenone and it was before your seventh pill in a row.'
            : NOT_NEEDED),
        promise,
      ),
      ...(inDoubt ? [CHAT, DOCTOR] : []),
      ...(exceptDrospirenone ? [goTo(1, 'That is my pill')] : []),
      DONE,
      { ...goTo(1, 'My logs are wrong'), isSecondary: true },
      { ...goTo(4, 'It was over 5 days ago'), isSecondary: true },
    ],
  ];
}

export const PLANS: readonly Plan[] = [
  {
    value: 'MISSED_PILL',
    label: 'I missed a pill',
    icon: 'acp-missed-pill',
    methods: ['THE_PILL'],
    isUrgent: true,
    pages: fromStatus(
      'Log each pill that you took on its day, and delete one that you did not take.',
      {
        ifHappened:
          'Forgot a pill? Take the last one that you missed now, even if that makes two today. Delete it from your log, and Today shows whether you need condoms.',
        more: [ALARM],
      },
    ),
  },
  {
    value: 'LATE_MINI_PILL',
    label: 'My mini-pill is late',
    icon: 'acp-missed-pill',
    methods: ['MINI_PILL'],
    isUrgent: true,
    pages: fromStatus('Log each pill with the time at which you took it.', {
      ifHappened:
        'Forgot a pill, or took it over 3 hours late? Take a forgotten one now, and use condoms for 2 days. Log each pill with the time at which you took it.',
      more: [ALARM],
    }),
  },
  {
    value: 'SICK_AFTER_PILL',
    label: 'I was sick after my pill',
    icon: 'vomiting',
    methods: ['THE_PILL', 'MINI_PILL'],
    pages: [
      ['Did you throw up within 3 hours of taking your pill?', goTo(1, 'Yes'), goTo(2, 'No')],
      [
        `If you threw up within 3 hours, the pill may not have worked. Log "Was Sick", take another pill now and log it too.\n${CONDOMS_AFTER_VOMITING}\nIf you stay sick for ${LONG_ILLNESS} or more, treat it like missed pills and use condoms.`,
        LOG,
        DONE,
      ],
      [
        `If you kept it down for 3 hours, your pill counts.\nSevere diarrhoea is different: ${CONDOMS_IN_DIARRHOEA}.`,
        DONE,
      ],
    ],
  },
  {
    value: 'PATCH_FELL_OFF',
    label: 'My patch came off or is late',
    icon: 'acp-patch-fell-off',
    methods: ['THE_PATCH'],
    isUrgent: true,
    pages: fromStatus('Log when your patch came off, and when you put on a new one.', {
      ifHappened:
        'Is your patch off? Put on a new one now. Log when the old one came off, then the new one, and Today shows whether you need condoms.',
    }),
  },
  {
    value: 'RING_OUT',
    label: 'My ring came out or is late',
    icon: 'ring-removed',
    methods: ['THE_RING'],
    isUrgent: true,
    pages: fromStatus('Log when your ring came out, and when you put one in again.', {
      ifHappened:
        'Is your ring out? Rinse it and put it back in now. Log when it came out, then when it went in, and Today shows whether you need condoms.',
    }),
  },
  {
    value: 'LATE_INJECTION',
    label: 'My injection is late',
    icon: 'acp-missed-injection',
    methods: ['INJECTION'],
    isUrgent: true,
    pages: fromStatus('Log your last injection on its day.', { more: [DOCTOR] }),
  },
  {
    value: 'IUD_MOVED',
    label: 'I think my IUD has moved',
    icon: 'acp-removed-iud',
    methods: ['IUD'],
    isUrgent: true,
    pages: [
      [
        'Signs are threads that feel longer, shorter or gone, new pain, or bleeding that is not like you. Use condoms until a doctor has checked it.',
        goTo(1, 'I had sex without a condom'),
        goTo(2, 'I have strong pain or fever'),
        DOCTOR,
        DONE,
      ],
      [
        `An IUD that has moved may not protect you. If you had sex without a condom in the last ${EMERGENCY_DAYS} days, ask ${PROVIDER} today about emergency contraception.`,
        EMERGENCY_PILL,
        CHAT,
        DOCTOR,
        DONE,
      ],
      [
        'With strong pain, fever or unusual discharge, see a doctor today. They can mean an infection, which is easy to treat when it is caught early.',
        DOCTOR,
        CHAT,
        DONE,
      ],
    ],
  },
  {
    value: 'EMERGENCY_CONTRACEPTION',
    label: 'I had sex without protection',
    icon: 'acp-plan-b',
    isUrgent: true,
    endsAt: (status) =>
      protectedThen(status).length > 0 || status.hasTakenEmergencyPill ? 0 : undefined,
    pages: (status) => [
      ...protectedThen(status),
      [
        status.hasTakenEmergencyPill
          ? 'Your emergency pill was for the sex before it. When have you had unprotected sex since?'
          : 'When did you have sex while you were not protected?',
        ...['In the last 3 days', '3 to 5 days ago', 'Longer ago'].map((label, index) =>
          goTo(protectedThen(status).length + index + 1, label),
        ),
        ...(status.hasTakenEmergencyPill ? [{ ...DONE, label: 'Not since then' }] : []),
      ],
      ...(status.hasInterferingMedicine
        ? [AFTER_SEX_ON_MEDICINE, AFTER_SEX_ON_MEDICINE]
        : EMERGENCY_CONTRACEPTION),
      [`More than 5 days ago? ${TEST_AFTER_SEX}`, CHAT, DOCTOR, DONE],
    ],
  },
  {
    value: 'MEDICINES',
    label: 'I take another medicine',
    icon: 'medication',
    methods: WEAKENED,
    pages: [
      [
        "Most medicines, and nearly all antibiotics, go well with your contraception. Some for epilepsy, tuberculosis and HIV make it weaker, and so does St John's wort.\nIs yours among them?",
        goTo(1, 'Yes'),
        { ...DONE, label: 'No' },
        goTo(2, 'I am not sure'),
      ],
      [
        'If your medicine weakens contraception, use condoms while you take it and for 28 days after. Never stop a medicine by yourself: a doctor can tell you which contraception goes with it.',
        LOG_MEDICINE,
        DOCTOR,
        DONE,
      ],
      [
        'Not sure whether your medicine weakens your contraception? Show both packages to a pharmacist. Use condoms until you know.',
        CHAT,
        DONE,
      ],
    ],
  },
  {
    value: 'SPOTTING',
    label: 'I bleed between periods',
    icon: 'acp-spotting',
    methods: [...WEAKENED, 'INJECTION', 'IUD'],
    pages: [
      [
        `In the first ${BLEEDING_SETTLES_IN} of a method that is common and usually passes. It does not mean that you are less protected. Did you use your method as planned?`,
        goTo(1, 'Yes'),
        goTo(2, 'Not quite'),
      ],
      [
        `If your method is new and you used it as planned, give it time and keep logging. See a doctor if you have used it for more than ${BLEEDING_SETTLES_IN}, or if the bleeding is heavy, hurts, or comes after sex.`,
        LOG_SYMPTOM,
        DOCTOR,
        DONE,
      ],
      [
        'A missed pill, or a patch, ring or injection that is late, often brings some bleeding. Log what happened, and your status tells you what to do next.',
        LOG,
        DONE,
      ],
    ],
  },
  {
    value: 'ANOTHER_METHOD',
    label: 'Help me choose a method',
    icon: 'acp-resuming',
    pages: [
      [
        'There is one for nearly every life. Implant and IUD protect best and ask for nothing from day to day; patch, ring and pill are easy to stop; condoms protect from infections too.\nA doctor can help you choose.',
        CHANGE,
        findCare('Find care for contraception', 12),
        DOCTOR_CHAT,
        DOCTOR,
        NOT_NOW,
      ],
    ],
  },
  {
    value: 'STI_EXPOSURE',
    label: 'I worry about an infection',
    icon: 'acp-suspected-sti-exposure',
    pages: [
      [
        'Many infections give no signs, so a test is the only way to know. Most are found 2 weeks after contact, HIV and syphilis after up to 3 months.\nUse condoms until you have the result.',
        goTo(1, 'It could have been HIV, in the last 3 days'),
        DOCTOR,
        DONE,
      ],
      [
        'If it could have been HIV in the last 3 days, go to an emergency department or clinic right now. Medicine begun within 72 hours can prevent an infection with HIV.',
        CHAT,
        DONE,
      ],
    ],
  },
  {
    value: 'PAINFUL_URINATION',
    label: 'It burns when I pee',
    icon: 'acp-painful-urination',
    pages: [
      [
        'This is often a bladder infection. Drink plenty and rest. Do you have fever, pain in your back or side, or are you pregnant?',
        goTo(1, 'Yes'),
        goTo(2, 'No'),
      ],
      [
        'With fever, pain in your back or side, or in pregnancy, see a doctor today, so that it is treated before it can do harm.',
        DOCTOR,
        CHAT,
        DONE,
      ],
      [
        'Without fever, pain in your back or side, or a pregnancy, it usually stops burning within days. A doctor or pharmacist can help you. See a doctor if it is not better after 2 days, or if it keeps coming back.',
        DOCTOR,
        DONE,
      ],
    ],
  },
  {
    value: 'ABNORMAL_DISCHARGE',
    label: 'My discharge has changed',
    icon: 'acp-abnormal-discharge',
    pages: [
      [
        'Clear or white discharge that changes over the month is healthy. Does yours smell strongly, look green, grey or like cottage cheese, or do you itch or hurt?',
        goTo(1, 'Yes'),
        goTo(2, 'No'),
      ],
      [
        'A strong smell, a new colour, itching or pain is worth a check. Most causes are harmless and treated in a few days. Wash with water alone until then.',
        DOCTOR,
        CHAT,
        DONE,
      ],
      [
        'Discharge without a strong smell, a new colour, itching or pain is healthy. Log it as a symptom to see when in your cycle it comes.',
        LOG_SYMPTOM,
        DONE,
      ],
    ],
  },
];

export const PERIOD_PLANS: readonly Plan[] = [
  {
    value: 'MENSTRUAL_CYCLE_PHASE',
    label: 'The phases of your cycle',
    icon: 'acp-period-menstrual-cycle-phase',
  },
  {
    value: 'WHY_PERIOD_COME_LATE',
    label: 'Why periods come late',
    icon: 'acp-period-why-period-come-late',
  },
  {
    value: 'REGULAR_CYCLES',
    label: 'Tips for regular cycles',
    icon: 'acp-period-regular-cycles',
  },
  {
    value: 'HEAVY_PERIODS_HEALTH_RISKS',
    label: 'When periods are heavy',
    icon: 'acp-period-heavey-health-risks',
  },
  {
    value: 'BIRTH_CONTROL_AND_PERIOD',
    label: 'Birth control and your period',
    icon: 'acp-period-bc-and-period',
  },
];
