/** Notices shown before a log is saved, with their buttons. */
import { TEST_AFTER_SEX } from '#/constants/pregnancyTest';
import type { ActionButton } from '#/records/actionPlans';
import type { LogNotice } from '#/records/activityLogs';
import { range } from '#/utils/lists';
import { button, CHAT, EMERGENCY_PILL } from '../../actionPlans/buttons';
import {
  count,
  DAY,
  type Day,
  dayOf,
  type Hours,
  inWords,
  lastDayInWords,
  midnight,
  momentInWords,
  timeInWords,
} from '../../time/days';
import {
  canWait,
  EMERGENCY_DAYS,
  findLoggedPill,
  hasActed,
  LASTING,
  LEVONORGESTREL_HOURS,
  NOT_IF_USED_BEFORE,
  NOT_NEEDED,
  PROVIDER,
  protectionInLastDays,
  ULIPRISTAL_DAYS,
} from './emergency';
import { type ActivityCode, METHODS, type MethodKey, NEW_PACK } from './methods';
import { TOLERANCES } from './pillDays';
import { AFTER_MIDNIGHT_LIMIT } from './pillLogs';
import {
  type Assessment,
  type DayMark,
  dayIn,
  hasTime,
  inLines,
  isBreak,
  isDose,
  isWithin,
  type MethodDay,
  type MethodLog,
  type Usage,
} from './usage';
import { VOMITING_WINDOW } from './vomiting';
import { nameOf } from './waiting';

type Log = {
  /** The options selected on the log sheet. */
  selected: string[];
  at: Hours;
  now: Hours;
  method: MethodKey;
  assessment: Assessment;
  /** Her days up to today, also with earlier methods. */
  days: MethodDay[];
  /** What is already logged for that day. */
  sameDay: readonly (Pick<MethodLog, 'at' | 'isNewOne'> & { value: string })[];
  emergencyPills?: Usage['emergencyPills'];
  /** She can order an emergency pill in the app. */
  hasProducts?: boolean;
  /** She takes a medicine that weakens emergency pills. */
  hasInterferingMedicine?: boolean;
  /** Whether the emergency pill that she ordered in the app is one with ulipristal; undefined if none has just reached her. */
  hasOrderedUlipristal?: boolean;
};

const logIt = (label: string, params?: ActionButton['params']): ActionButton => ({
  ...button(label, 'FORM_SUBMIT_AND_EXIT'),
  params,
});
/** Always the last button: it lies where "Submit Activity" was, and a second press there does no harm. */
const GO_BACK = button('Go back', 'EXIT');
/** Tells her something about the log, which a doctor can explain. */
const logOrAsk = (...lines: Parameters<typeof inLines>): LogNotice => ({
  message: inLines(...lines),
  actions: [logIt('Log it'), CHAT, GO_BACK],
});
const LATER: ActionButton = { ...button('Later', 'EXIT'), value: 'EXIT_ANYWAYS' };

const ASK_PACK_START: LogNotice = {
  message: 'It is logged. On which day did you begin this pack?',
  actions: [button('Choose the day', 'CHANGE_USAGE'), LATER],
};

const PILL = 'ACTIVITY_LOG_PILL_TAKEN';

const PENDING: readonly (DayMark | undefined)[] = ['DUE', 'MISSED', 'PACK_LATE'];

const findLog = (code: string, { sameDay }: Log) => sameDay.findLast(({ value }) => value === code);
const isPillPending = (day: Pick<MethodDay, 'mark'> | undefined) => PENDING.includes(day?.mark);

/** The pills left in the current pack after a day. */
function pillsAfter(day: Day, { planFor, days }: Assessment) {
  const progress = days.at(-1)?.progress;
  const packDays = days.filter((one) => progress && one.day > day - progress.days && one.day < day);
  const hasBegun = packDays.some(({ mark }) => isDose(mark));
  let left = 0;
  while (hasBegun && planFor && left < 28 && planFor(day + left + 1) === undefined) left += 1;
  return left;
}

/** Whether that is so long before the day's pill is due that it may be last night's. */
const isEarly = (at: Hours, { dueAt = at }: Partial<MethodDay> = {}) =>
  hasTime({ at }) && dueAt - at > AFTER_MIDNIGHT_LIMIT;

const lastDoseAt = ({ doses = [] }: Assessment) => Math.max(...doses.map(({ from }) => from));

/** Whether her next pack is due, and the last pill that she logged was a placebo, so this may be another one. */
function mayBePlacebo(at: Hours, assessment: Assessment) {
  const day = dayOf(at);
  const today = dayIn(assessment, day);
  const lastDoseOn = assessment.days.findLast(({ mark }) => isDose(mark));
  const isEarlyTaker = isEarly(lastDoseAt(assessment), lastDoseOn);
  const isDue = dayIn(assessment, day - 1)?.mark === 'DUE';
  const isLastNights = isDue && isEarly(at, today) && !isEarlyTaker;
  const lastPack = range(day - 29, day - 1);
  // With each pill of her last pack logged she is not behind, so last night's pill began the new one.
  if (isLastNights && lastPack.every((past) => dayIn(assessment, past)?.isLogged)) return false;
  const last = assessment.days.findLast((one) => one.day < day && one.isLogged);
  return last?.mark === 'PLACEBO' && isPillPending(today);
}

/** Why a pill at that time may be the first of a new pack. */
function newPackReason(at: Hours, assessment: Assessment) {
  const day = dayOf(at);
  const before = assessment.days.filter((one) => one.day < day);
  const { mark, protection } = dayIn(assessment, day) ?? {};
  // Without protection, and after slips close together, she is advised to skip the break.
  const isSkipping = protection === 'NOT_PROTECTED' || (assessment.packDueOn ?? day + 1) <= day;
  if (mark === 'BREAK' || (mark === 'PLACEBO' && isSkipping)) {
    // The pack's last pill can still be taken.
    if (before.at(-1)?.mark === 'DUE') return undefined;
    return isSkipping
      ? `You skip the ${mark === 'BREAK' ? 'break' : 'placebo pills'} this time.`
      : 'By your pack you have a break on that day, but starting early is fine.';
  }
  const last = before.findLast((one) => one.mark !== 'DUE');
  // In non-stop use no break is planned.
  const hasBreaks = range(1, 40).some((days) => assessment.planFor?.(day + days) === 'BREAK');
  if (hasBreaks && last?.mark === 'PAUSE') return 'You had some days without a pill.';
  if (!isPillPending(last)) {
    return mayBePlacebo(at, assessment) ? 'By your pack, a new one is due on that day.' : undefined;
  }
  if (!last?.progress) return 'No pill is logged for over a week.';
  if (last.mark !== 'PACK_LATE') return undefined;
  const due = before.findLast((one) => isBreak(one.mark));
  return `Your new pack was due${due ? ` on ${inWords(due.day + 1)}` : ''}. Took pills of it before this one? Log them on their days.`;
}

/** What comes off or out on the day of a change, and what replaces it. */
const CHANGES: readonly [off: ActivityCode, on: ActivityCode, name: string][] = [
  ['ACTIVITY_LOG_PATCH_OFF', 'ACTIVITY_LOG_PATCH_APPLIED', 'patch'],
  ['ACTIVITY_LOG_RING_REMOVED', 'ACTIVITY_LOG_RING_INSERTED', 'ring'],
  ['ACTIVITY_LOG_REMOVED_IMPLANT', 'ACTIVITY_LOG_NEW_IMPLANT', 'implant'],
  ['ACTIVITY_LOG_IUD_REMOVED', 'ACTIVITY_LOG_IUD_INSERTED', 'IUD'],
];

/** Whether her last injection protects her on that day, whatever happens with a new method. */
const isInjected = ({ at, assessment: { injection } }: Log) =>
  injection !== undefined && isWithin(dayOf(at), injection);

const ifSoonAfter = (pill: string) => `If it was within ${VOMITING_WINDOW} hours of your ${pill},`;
const REPLACE_EMERGENCY_PILL = `${ifSoonAfter('emergency pill')} ask ${PROVIDER} today for another one.`;

/** Once she knows which one it was, she may log it again. A second one says nothing about the first. */
function askIfSamePill(earlier: { at: Hours }, now: Hours): LogNotice {
  const when = hasTime(earlier) ? momentInWords(earlier.at, now) : inWords(dayOf(earlier.at));
  return {
    message: `You have logged an emergency pill for ${when}. Is this the same one? Then look whether its package says ulipristal.`,
    actions: [
      logIt('The same, with ulipristal', { isUlipristal: true, isSamePill: true }),
      logIt('The same, without it', { isUlipristal: false, isSamePill: true }),
      button('No, a second pill', 'NEXT'),
      GO_BACK,
    ],
  };
}

type NoticeRule = (log: Log) => LogNotice[];

const RULES: readonly NoticeRule[] = [
  function secondPillOfADay(log) {
    const { selected, at, assessment } = log;
    // After vomiting, the day's pill is pending again.
    const isPending = isPillPending(dayIn(assessment, dayOf(at)));
    if (!selected.includes(PILL) || !findLog(PILL, log) || isPending) return [];
    const yesterday = dayOf(at) - 1;
    const { mark } = dayIn(assessment, yesterday) ?? {};
    // Of a late pack, she has none to make up.
    const isMakingUp = isPillPending({ mark }) && mark !== 'PACK_LATE';
    return [
      {
        message: isMakingUp
          ? `A pill is already logged for this day. Is this the one you missed on ${inWords(yesterday)}? Two pills on one day are fine then.`
          : 'A pill is already logged for this day, and one a day is enough. Log another only if you really took two: an extra pill does no harm.',
        actions: [logIt(isMakingUp ? 'Yes, log it' : 'Log it anyway'), GO_BACK],
      },
    ];
  },

  /** Last night's pill, logged again or on the wrong date, would count for another day. */
  function pillLongBeforeItsTime({ selected, at, now, assessment }) {
    const day = dayOf(at);
    const due = dayIn(assessment, day);
    if (!selected.includes(PILL) || !isEarly(at, due) || !isPillPending(due)) return [];
    const time = timeInWords(due?.dueAt ?? at);
    if (day < dayOf(now)) {
      const isNight = at - midnight(day) < AFTER_MIDNIGHT_LIMIT;
      if (!isNight || isPillPending(dayIn(assessment, day - 1))) return [];
      return [
        {
          message: `The pill of ${inWords(day)} was due at ${time}. Did you take it after midnight, in the night to ${inWords(day + 1)}? Then go back, and log it for ${inWords(day + 1)}.`,
          actions: [logIt(`No, early on ${inWords(day)}`), GO_BACK],
        },
      ];
    }
    const yesterday = dayIn(assessment, day - 1);
    // She may have taken that day's pill before she set up the app.
    const isUnknown = yesterday && !yesterday.mark;
    if (!isUnknown && at - lastDoseAt(assessment) > DAY - AFTER_MIDNIGHT_LIMIT) return [];
    return [
      {
        message: isUnknown
          ? `Today's pill is due at ${time}. Have you taken it already? If this is yesterday's, go back to Today, choose ${inWords(day - 1)}, and log it there.`
          : `Yesterday's pill is already logged, and today's is due at ${time}. Have you taken it already?`,
        actions: [logIt("Yes, log today's pill"), GO_BACK],
      },
    ];
  },

  /** A pill logged the morning after counts for its day. Logged there too, tonight's would look taken. */
  function pillLoggedTheMorningAfter(log) {
    const { selected, at, now, method, assessment } = log;
    const day = dayOf(at);
    const { dueAt = 0 } = dayIn(assessment, day + 1) ?? {};
    const late = assessment.doses?.find(
      ({ from }) => dayOf(from) === day + 1 && dueAt - from > AFTER_MIDNIGHT_LIMIT,
    );
    const isCounted = isDose(dayIn(assessment, day)?.mark) && !findLog(PILL, log);
    if (!selected.includes(PILL) || !isCounted || !late) return [];
    return [
      {
        message: `The pill that you logged for ${momentInWords(late.from, now)} counts for ${inWords(day)}. Is this the same one${method === 'MINI_PILL' && !hasTime({ at }) ? `, and did you take it within 3 hours of ${timeInWords(dueAt)}` : ''}?`,
        actions: [
          logIt('Yes, the same pill', { isSamePill: true }),
          logIt('No, another one'),
          GO_BACK,
        ],
      },
    ];
  },

  function firstOfANewPack({ selected, at, method, assessment }) {
    const isPillAlone = selected.includes(PILL) && !selected.includes(NEW_PACK);
    const reason = isPillAlone && method === 'THE_PILL' && newPackReason(at, assessment);
    if (!reason) return [];
    const today = dayIn(assessment, dayOf(at));
    const isInBreak = today?.mark === 'BREAK';
    const isAfterPlacebo = mayBePlacebo(at, assessment);
    const yesterday = dayOf(at) - 1;
    const { isLogged } = dayIn(assessment, yesterday) ?? {};
    const { packDueOn = yesterday + 1 } = assessment;
    // Told to skip the break, she may have begun the pack without saying so.
    const mayHaveBegun = isAfterPlacebo || (packDueOn <= yesterday && isLogged);
    // Last night's, logged in the morning, counts for its own day only if the pack was due then.
    const mayBeLastNights =
      packDueOn < yesterday && !isLogged && isPillPending(today) && isEarly(at, today);
    const howToLog = mayBeLastNights
      ? ` Took it yesterday? Go back to Today, choose ${inWords(yesterday)}, and log it there.`
      : '';
    return [
      {
        message: `${reason}${howToLog} Is this the first pill of a new pack?`,
        actions: [
          logIt('Yes, a new pack', { isNewPack: true }),
          ...(isInBreak || isAfterPlacebo
            ? [logIt('No, a placebo pill', { isPlacebo: true })]
            : []),
          ...(mayHaveBegun ? [button('No, I began it earlier', 'FORM_SUBMIT_AND_NEXT')] : []),
          ...(isAfterPlacebo ? [] : [logIt('No, just log it', { isNewPack: false })]),
          GO_BACK,
        ],
      },
      ...(mayHaveBegun ? [ASK_PACK_START] : []),
    ];
  },

  function newPackTooSoon({ selected, at, now, method, assessment }) {
    const isToday = dayOf(at) === dayOf(now);
    if (method !== 'THE_PILL' || !selected.includes(NEW_PACK) || !isToday) return [];
    const left = pillsAfter(dayOf(at), assessment);
    const isInBreak = [dayOf(at) - 1, dayOf(at)].some((day) =>
      isBreak(dayIn(assessment, day)?.mark),
    );
    if (left === 0 || isInBreak) return [];
    return [
      {
        message: `By your logs there are ${count(left, 'pill')} left in your pack. Did you really begin a new one? Your calendar then starts again from today.`,
        actions: [logIt('Yes, a new pack'), GO_BACK],
      },
    ];
  },

  function lateMiniPill(log) {
    const { selected, at, method, assessment } = log;
    if (method !== 'MINI_PILL' || !selected.includes(PILL) || isInjected(log)) return [];
    const latest = assessment.days.findLast(({ dueAt = at }) => dueAt <= at);
    if (!latest?.dueAt || !isPillPending(latest) || !hasTime({ at })) return [];
    const late = at - latest.dueAt;
    // Shortly before the next one is due, it counts for that.
    if (late < TOLERANCES.MINI_PILL.missedAfter || late > DAY - AFTER_MIDNIGHT_LIMIT) return [];
    // "Earlier On" offers the times of one day.
    const howToLog =
      latest.day < dayOf(at)
        ? `Go back to Today, choose ${inWords(latest.day)}, and log it there.`
        : 'Go back and set the time under "Earlier On".';
    return [
      {
        message: `That is more than 3 hours after its time, ${timeInWords(latest.dueAt)}. Took it earlier? ${howToLog} If you took it only now, use condoms for the next 2 days.`,
        actions: [logIt('I took it only now'), CHAT, GO_BACK],
      },
    ];
  },

  function miniPillWithoutTime(log) {
    const { selected, at, method, assessment } = log;
    if (method !== 'MINI_PILL' || !selected.includes(PILL) || hasTime({ at })) return [];
    if (isInjected(log)) return [];
    const day = dayIn(assessment, dayOf(at));
    if (!day?.dueAt || !isPillPending(day)) return [];
    return [
      {
        message: `Did you take it within 3 hours of ${timeInWords(day.dueAt)}? If not, go back and set the time. If you are not sure, use condoms for the next 2 days.`,
        actions: [logIt('Yes, in time'), GO_BACK],
      },
    ];
  },

  function patchAfterRemoval(log) {
    const { selected } = log;
    const isOn = selected.includes('ACTIVITY_LOG_PATCH_APPLIED') && !selected.includes(NEW_PACK);
    if (!isOn || !findLog('ACTIVITY_LOG_PATCH_OFF', log)) return [];
    return [
      {
        message: 'Did you put the same patch back on, or a new one?',
        actions: [
          logIt('The same patch', { isNewOne: false }),
          logIt('A new patch', { isNewOne: true }),
          GO_BACK,
        ],
      },
    ];
  },

  function ringBeforeItsTime({ selected, at, assessment }) {
    const isEarly = dayOf(at) < (assessment.cycleEndsOn ?? 0);
    if (!selected.includes('ACTIVITY_LOG_RING_INSERTED') || !isEarly) return [];
    return [
      {
        message:
          'Did you put the same ring back in, or a new one? With a new one your three weeks start again.',
        actions: [logIt('The same ring'), logIt('A new ring', { isNewPack: true }), GO_BACK],
      },
    ];
  },

  function spentRing({ selected, at, assessment }) {
    // From the day of the removal on, an insertion counts as a new ring.
    const isOver = dayOf(at) >= (assessment.cycleEndsOn ?? Number.POSITIVE_INFINITY);
    const isDue = dayIn(assessment, dayOf(at))?.mark === 'DUE';
    if (!selected.includes('ACTIVITY_LOG_RING_INSERTED') || !isOver || isDue) return [];
    return [
      {
        message: "Is this a new ring? The old one's three weeks are over, so don't put it back in.",
        actions: [logIt('Yes, a new ring'), GO_BACK],
      },
    ];
  },

  function sick(log) {
    const { selected, at, now, method, assessment, emergencyPills = [] } = log;
    const { planFor } = assessment;
    if (!selected.includes('ACTIVITY_LOG_VOMITED') || isInjected(log)) return [];
    // Mini-pills have no weekly break.
    const hasBreak = range(1, 29).some((days) => planFor?.(dayOf(now) + days) === 'BREAK');
    const latest = hasTime({ at }) ? at : at + DAY;
    const isAfterEmergencyPill = emergencyPills.some(
      ({ at: takenAt }) => takenAt <= latest && latest - takenAt <= DAY + VOMITING_WINDOW,
    );
    const condition = ifSoonAfter('daily pill');
    const isRecent = now - at < 24;
    const replace = isRecent
      ? `${condition} take another one now, and log it after this.`
      : `${condition} that pill counts as missed.`;
    return [
      {
        message: inLines(
          isAfterEmergencyPill && REPLACE_EMERGENCY_PILL,
          hasTime({ at }) ? replace : `${ifSoonAfter('pill')} go back and set the time.`,
          method === 'MINI_PILL'
            ? 'If it was, use condoms until 2 days after you were last sick.'
            : !hasBreak && 'On a mini-pill, that also means condoms for 2 days.',
          'Log each day on which you are sick: after 2 days of it you need condoms.',
        ),
        actions: [logIt('Log it'), GO_BACK],
      },
    ];
  },

  function emergencyPill(log) {
    const { selected, at, now, method, assessment, emergencyPills = [] } = log;
    const { hasOrderedUlipristal } = log;
    if (!selected.includes('ACTIVITY_LOG_PLAN_B')) return [];
    const waitUntil = dayOf(at) + ULIPRISTAL_DAYS;
    const isWaitOver = dayOf(now) >= waitUntil;
    const notice = (nextStep: string, ...actions: ActionButton[]): LogNotice => ({
      message: inLines(
        `Good that you acted. ${nextStep}`,
        !isWaitOver &&
          `If you are sick within ${VOMITING_WINDOW} hours of taking it, ask ${PROVIDER} for another one.`,
        TEST_AFTER_SEX,
      ),
      actions: [...actions, CHAT, GO_BACK],
    });
    if (LASTING.includes(method) && assessment.verdict.protection === 'PROTECTED') {
      const nextStep = `It changes nothing about ${METHODS[method].hormones}: you stay protected.`;
      return [notice(nextStep, logIt('Log it'))];
    }
    if (isInjected(log)) {
      const nextStep = 'Your injection still protects you, so you need no condoms.';
      return [notice(nextStep, logIt('Log it'))];
    }
    if (!canWait(method)) {
      const start = isWaitOver
        ? ''
        : ` If it was one with ulipristal, start no earlier than ${inWords(waitUntil)}.`;
      const nextStep = `It protects only against the sex before it, so use condoms from now on. Starting hormones next? Use condoms for their first 7 days too (2 for the mini-pill).${start}`;
      return [notice(nextStep, logIt('Log it'))];
    }
    const earlier = findLoggedPill(emergencyPills, at);
    const questions = earlier ? [askIfSamePill(earlier, now)] : [];
    const wait = `${nameOf(method)} has to wait until ${inWords(waitUntil)}, or it could undo the emergency pill.`;
    if (hasOrderedUlipristal === undefined) {
      return [
        ...questions,
        notice(
          `Does the package say ulipristal?${isWaitOver ? '' : ` Then ${wait}`}`,
          logIt('Yes, ulipristal', { isUlipristal: true }),
          logIt('No, another one', { isUlipristal: false }),
          logIt("I don't know"),
        ),
      ];
    }
    const nextStep = hasOrderedUlipristal
      ? `The one that you ordered here holds ulipristal${isWaitOver ? '.' : `, so ${wait}`}`
      : `The one that you ordered here holds no ulipristal, so go on with ${nameOf(method)}, and use condoms for now.`;
    return [
      ...questions,
      notice(
        nextStep,
        logIt('Log it', { isUlipristal: hasOrderedUlipristal }),
        logIt('It was another one'),
      ),
    ];
  },

  function unprotectedSex(log) {
    const { selected, at, now, hasProducts, hasInterferingMedicine, emergencyPills = [] } = log;
    if (!selected.includes('ACTIVITY_LOG_UNPROTECTED_SEX')) return [];
    if (isInjected(log)) {
      return [
        logOrAsk(
          'Your last injection protected you, so you need no emergency contraception. A doctor can test you for infections.',
        ),
      ];
    }
    if (dayOf(now) - dayOf(at) > EMERGENCY_DAYS) {
      return [logOrAsk(`${TEST_AFTER_SEX} A doctor can also test you for infections.`)];
    }
    const lastDays = protectionInLastDays(log, dayOf(now));
    if (lastDays.wasProtected && !lastDays.exceptDrospirenone) {
      return [logOrAsk(NOT_NEEDED, lastDays.promise, 'A doctor can test you for infections.')];
    }
    if (lastDays.inDoubt) {
      return [
        logOrAsk(lastDays.inDoubt, lastDays.promise, 'A doctor can test you for infections.'),
      ];
    }
    const latest = hasTime({ at }) ? at : at + DAY;
    if (emergencyPills.some((pill) => !pill.isLost && pill.at >= latest)) {
      return [
        logOrAsk(
          'By your logs you took your emergency pill after this, so you need no other one.',
          TEST_AFTER_SEX,
        ),
      ];
    }
    const takenBefore = emergencyPills.filter((pill) => pill.at <= at);
    const message = inLines(
      hasActed(takenBefore, dayOf(now)) &&
        'By your logs this was after your emergency pill. Was it before? Then go back, and log it for the time when it was.',
      lastDays.ifUsedBefore && NOT_IF_USED_BEFORE,
      `${lastDays.ifUsedBefore ? 'Otherwise you' : 'You'} can still prevent a pregnancy. Emergency contraception works up to 5 days after sex, so until ${lastDayInWords(dayOf(at) + EMERGENCY_DAYS, dayOf(now))}, and better the sooner you take it: ask ${PROVIDER} today. They can also test you for infections.`,
      hasInterferingMedicine &&
        'Name the medicine that you take: it weakens emergency pills, but no copper IUD.',
    );
    if (!hasProducts || hasInterferingMedicine || now - at > LEVONORGESTREL_HOURS)
      return [logOrAsk(message)];
    return [
      { message, actions: [button('Log it', 'FORM_SUBMIT_AND_NEXT'), CHAT, GO_BACK] },
      {
        message: 'It is logged. Would you like to ask one of our doctors for an emergency pill?',
        actions: [EMERGENCY_PILL, LATER],
      },
    ];
  },

  function removalAfterNewOne(log) {
    const { selected } = log;
    const [, on = '', name] = CHANGES.find(([removed]) => selected.includes(removed)) ?? [];
    const putOn = findLog(on, log);
    if (!putOn) return [];
    if (putOn.isNewOne === false) {
      const message =
        'You had put it back on that day. Go back, and set the time when it came off.';
      return hasTime(log) ? [] : [{ message, actions: [GO_BACK] }];
    }
    return [
      {
        message: `You have logged a new ${name} for this day. Which one is no longer in place?`,
        actions: [
          logIt('The old one', { isNewOne: false }),
          logIt('The new one', { isNewOne: true }),
          GO_BACK,
        ],
      },
    ];
  },

  function removal(log) {
    const { selected } = log;
    if (CHANGES.some(([, on]) => findLog(on, log))) return [];
    const isIud = selected.includes('ACTIVITY_LOG_IUD_REMOVED');
    if (!isIud && !selected.includes('ACTIVITY_LOG_REMOVED_IMPLANT')) return [];
    return [
      {
        message: `From the moment of removal you can become pregnant, unless a new one was put in right away.${isIud ? ' If you had sex in the last 5 days, ask your doctor about emergency contraception.' : ''}`,
        actions: [button('Log the removal', 'FORM_SUBMIT_AND_NEXT'), GO_BACK],
      },
      {
        message: 'It is logged. Do you already know what you will use next?',
        actions: [button('Choose my new method', 'CHANGE_METHOD'), LATER],
      },
    ];
  },
];

/** While her hormones wait for an emergency pill, the other notices would tell her to go on with them. */
function noticeInWait(log: Log): LogNotice | undefined {
  const { selected, at, now, method, assessment } = log;
  const { wait } = assessment;
  const takenAt = findLog('ACTIVITY_LOG_PLAN_B', log)?.at ?? at;
  if (!wait || ![at, now].every((time) => isWithin(dayOf(time), wait)) || at < takenAt) {
    return undefined;
  }
  if (selected.includes('ACTIVITY_LOG_VOMITED')) return logOrAsk(REPLACE_EMERGENCY_PILL);
  const [dose = ''] = METHODS[method].logs;
  if (!selected.includes(dose)) return undefined;
  return logOrAsk(
    `By your logs, ${nameOf(method)} has to wait until ${inWords(wait.until + 1)}, or it could undo your emergency pill. Is it too late for that? Log it, and ask ${PROVIDER} today whether you need another emergency pill.`,
  );
}

export function noticesFor(log: Log): LogNotice[] {
  const notice = noticeInWait(log);
  return notice ? [notice] : RULES.flatMap((rule) => rule(log));
}
