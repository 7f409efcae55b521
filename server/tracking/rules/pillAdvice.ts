/** The texts on Today for the pill and the mini-pill. */

import { TEST_AFTER_SEX } from '#/constants/pregnancyTest';
import {
  count,
  DAY,
  dayOf,
  endInWords,
  inWords,
  momentInWords,
  timeInWords,
} from '../../time/days';
import { CONDOMS_UNTIL, USE_CONDOMS } from './condoms';
import { EMERGENCY, EMERGENCY_AFTER, EMERGENCY_DAYS, explainWait, PROVIDER } from './emergency';
import { lengthOf, mayGoOn } from './packs';
import { isTaken, type PillCourse, type PillDay } from './pillDays';
import { BREAK_DAYS, explainStarts, isUnsure } from './starts';
import { type Steps, steps, type Verdict } from './usage';
import { VOMITING_WINDOW } from './vomiting';

type Advice = Omit<Verdict, 'protection'>;
type RingTexts = Omit<Advice, 'advice'>;

export const NOTHING_LOGGED: Verdict = {
  protection: 'NOT_PROTECTED',
  headline: 'Log your first pill',
  note: 'Use condoms for now',
  advice: steps('Log your first pill to see whether you are protected.', `${CONDOMS_UNTIL} then.`),
  isPending: true,
};

/** She may have chosen "The Pill" in the set-up without knowing that hers is a mini-pill, but those have no weekly break. */
const combinedOnly = ({ start }: PillDay) =>
  start.pattern.offIs !== 'break' &&
  'On a mini-pill, use condoms for 2 days if you are over 3 hours late.';
const LOG_IT = 'Pill already taken? Log it on its day.';

/** The oldest pill that is overdue but can still be taken in time. */
const latePillOf = ({ days }: PillCourse) =>
  days.slice(-2).find(({ outcome }) => outcome === 'late');

const nextPackOn = ({ start }: PillDay) => inWords(start.day + lengthOf(start.pattern));

const offDaysOf = ({ start }: PillDay) =>
  start.pattern.offIs === 'placebo' ? 'placebo pills' : 'break';

const urgent = (headline: string): RingTexts => ({
  headline,
  isPending: true,
  icon: 'pill-warning',
});

/** The pill to take right now, if there is one: the ring's headline and the advice's first step. */
function stepNow(today: PillDay, course: PillCourse) {
  if (today.outcome === 'unanswered') {
    return {
      ring: { headline: "Taken today's pill?", isPending: true },
      step: steps(
        "Taken today's pill already? Log it. If not, take it now.",
        today.missed > 0 &&
          !today.awaitsPack &&
          'Take the last pill you missed too, even if that makes two.',
      ),
    };
  }
  const late = latePillOf(course);
  const isBehind = today.need === 'pill' && today.missed > 0;
  const isFirstAfterWait =
    !today.isCovered && today.cause === 'waited' && today.outcome === 'ahead';
  if (today.awaitsPack && (late || isBehind || isFirstAfterWait)) {
    return {
      ring: urgent('Start your new pack'),
      step: 'Start your new pack now, and log it as "New Pack".',
    };
  }
  if (isBehind) {
    const hasMissedMore = today.missed > 1 || late?.day === today.day - 1;
    const which = hasMissedMore ? 'only the last one you missed' : 'the one you missed';
    const when = today.outcome === 'ahead' ? 'at your usual time' : 'too';
    return {
      ring: urgent('Take your pill now'),
      step: steps(`Take your pill now: ${which}.`, `Take today's ${when}, even if that makes two.`),
    };
  }
  if (!late) return undefined;
  if (course.wasVomited(late.day)) {
    return {
      ring: urgent('Take your pill now'),
      step: `Take another pill now: you were sick within ${VOMITING_WINDOW} hours of the last one.`,
    };
  }
  if (late === today) return { ring: urgent('Take your pill now'), step: 'Take your pill now.' };
  return {
    ring: urgent("Take yesterday's pill"),
    step: steps(
      "Take yesterday's pill now.",
      today.need === 'pill' && !isTaken(today) && "Take today's at your usual time.",
    ),
  };
}

/** The ring's lines while no pill is overdue. */
function describePack(today: PillDay, { now, dueAt, packDayOn }: PillCourse): RingTexts {
  const { day, need, number, start } = today;
  if (need !== 'pill') {
    const { active, off } = start.pattern;
    // Anything longer would touch the ring.
    const name = today.isLogged ? 'Placebo taken,' : 'Placebo, day';
    const place = `${need === 'break' ? 'Break, day' : name} ${number - active} of ${off}`;
    return {
      headline: need === 'break' && today.isLogged ? 'Pill taken' : place,
      note: `New pack on ${nextPackOn(today)}`,
      icon: today.isLogged ? 'pill-taken' : undefined,
      keptSteps: [`Start your next pack no later than ${nextPackOn(today)}.`],
    };
  }
  if (!isTaken(today)) {
    return {
      headline: number === 1 ? 'New pack today' : 'Pill due today',
      note: `Take your pill at ${timeInWords(dueAt(day))}`,
      isPending: true,
    };
  }
  const following = packDayOn(day + 1);
  // Shortly before midnight, tomorrow's pill may be taken already.
  const when = day === dayOf(now) ? 'tomorrow' : inWords(day + 1);
  const next = {
    pill:
      following?.number === 1 ? `New pack ${when}` : `Next: ${momentInWords(dueAt(day + 1), now)}`,
    placebo: `Placebo pills from ${when}`,
    break: `Your break starts ${when}`,
  };
  return { headline: 'Pill taken', note: next[following?.need ?? 'pill'], icon: 'pill-taken' };
}

/** The ring's lines while she needs condoms and no pill is overdue. */
function describeCondoms(today: PillDay, course: PillCourse, note: string) {
  const pack = describePack(today, course);
  if (!today.isCovered && isUnsure(today.cause)) {
    return { ...pack, note: 'Just started? Use condoms' };
  }
  return { ...pack, headline: USE_CONDOMS, note: pack.isPending ? pack.note : note };
}

/** She may have stopped taking pills, or only logging them. */
const stopped = (start: string, condoms: string): Advice => ({
  ...urgent('Still on the pill?'),
  note: 'Use condoms',
  keptSteps: steps(start, condoms),
  advice: steps(
    'No pill is logged for over a week. Took your pills? Log them on their days.',
    `Took no pills? ${start}`,
    condoms,
    EMERGENCY,
    TEST_AFTER_SEX,
    'Using something else? Tell us under "Log", "Change Method".',
  ),
});

const SEVEN_PILLS = `${CONDOMS_UNTIL} you have taken your pill on 7 days in a row`;
/** Added to it: how many of these days are left. */
export const daysToGo = (count: number) => `: ${count} to go`;

const SLIPS = steps('You had slips close together, and they add up.', EMERGENCY, LOG_IT);

const PILL_CAUSES: Record<PillDay['cause'], Steps> = {
  ...explainStarts('you took the pill last month too, with no more than your usual break'),
  missed: steps('You missed two or more pills in a row.', EMERGENCY, LOG_IT),
  slips: SLIPS,
  latePack: steps('Your break from the pill was too long.', EMERGENCY, LOG_IT),
  sick: steps(
    'You were sick for 2 days or more, so count your 7 pills from the day after it stops.',
    'Keep taking your pills, and see a doctor if you stay sick.',
    EMERGENCY,
  ),
  waited: explainWait('pill'),
};

/** Advice for the combined pill while she needs condoms. */
function adviseCondoms(today: PillDay, course: PillCourse, skip: string | false): Advice {
  const { need, number, start, isCovered, cause, toGo } = today;
  const why = isCovered ? SLIPS : PILL_CAUSES[cause];
  if (need !== 'pill') {
    const headline = mayGoOn(today) ? "Take today's pill" : 'Start your next pack';
    return {
      ...urgent(headline),
      note: 'Use condoms',
      advice: steps(
        `${headline}, and skip the ${offDaysOf(today)}.`,
        !mayGoOn(today) && 'Log it as "New Pack".',
        `${SEVEN_PILLS}.`,
        why,
      ),
    };
  }
  const now = stepNow(today, course);
  const hasJustWaited = course.days.at(-2)?.outcome === 'ahead';
  return {
    ...(now
      ? { ...now.ring, note: 'Use condoms' }
      : describeCondoms(today, course, `${count(toGo, 'more day')} until protected`)),
    keptSteps: steps(now?.step, `${SEVEN_PILLS}${daysToGo(toGo)}.`, skip),
    advice: steps(
      now?.step,
      hasJustWaited &&
        !today.awaitsPack &&
        start.pattern.off > 0 &&
        `Go on with pill ${number} of your pack: leave out those of the days on which you waited.`,
      `${SEVEN_PILLS}${daysToGo(toGo)}.`,
      skip,
      why,
      now && today.outcome !== 'unanswered' && LOG_IT,
    ),
  };
}

/** Her pack may have placebo pills, although she has told the app of a break. */
function askAboutPlacebo({ day, start }: PillDay) {
  const { pattern, extra = 0 } = start;
  const planned = start.day + lengthOf(pattern) - extra;
  const next =
    day <= planned
      ? `start your next pack on ${inWords(planned)}`
      : `your next pack was due on ${inWords(planned)}: start it now, use condoms for its first 7 days, and ask ${PROVIDER} about sex in the last ${EMERGENCY_DAYS} days`;
  return extra > 1 && `Were your last pills placebo pills? Then ${next}.`;
}

/** After extra pills in place of the break, she may go on with them or begin the break. */
function adviseGoingOn(today: PillDay, { dueAt }: PillCourse): Advice {
  const { day } = today;
  const hasTaken = isTaken(today);
  const time = timeInWords(dueAt(hasTaken ? day + 1 : day));
  return {
    headline: hasTaken ? 'Pill taken' : 'Pill or break today?',
    note: hasTaken ? 'Tomorrow: pill or break' : `Pill at ${time}`,
    isPending: !hasTaken,
    icon: hasTaken ? 'pill-taken' : undefined,
    keptSteps: [`Start your next pack no later than ${nextPackOn(today)}.`],
    advice: steps(
      `Going on without a break? Take ${hasTaken ? 'your next pill tomorrow' : "today's pill"} at ${time}, and log it.`,
      `Having your break now? You stay protected if you start your next pack on ${nextPackOn(today)}, and no later.`,
      askAboutPlacebo(today),
    ),
  };
}

/** In non-stop use she may begin a break now, or be in one. */
const advisePause = ({ day, lastTaken }: PillDay, { mayPause }: PillCourse) =>
  mayPause(day) &&
  `Having a planned break? You stay protected if you take your next pill on ${inWords(lastTaken + BREAK_DAYS + 1)}, and no later.`;

const ONE_MISSED = 'You stay protected after one missed pill.';

/** The end of protection, if it is near and she can still prevent it. */
function describeDeadline(course: PillCourse) {
  const end = course.endOfProtection();
  if (end === undefined) return { promise: ONE_MISSED };
  const before = momentInWords(end, course.now);
  return {
    note: `Deadline: ${before}`,
    promise: `You stay protected if you take your pill before ${before}.`,
  };
}

/** A single pill that she missed in the last week, and has no more to do about. */
function describeLastMiss({ missed }: PillDay, { days }: PillCourse) {
  const last = days.slice(-7).findLast(({ outcome }) => outcome === 'missed');
  if (!last?.isCovered || last.awaitsPack || missed > 0) return undefined;
  return 'The pill that you missed in the last week did no harm.';
}

/** Advice for the combined pill, most serious case first. */
export function advisePill(today: PillDay, course: PillCourse, isSkipping: boolean): Advice {
  const { day, need, number, start, missed, isCovered, missesOften, hasStopped } = today;
  const skip =
    isSkipping && `Skip the ${offDaysOf(today)} this time: go straight on with your next pack.`;
  if (hasStopped)
    return stopped('Start a new pack today, and log it as "New Pack".', `${SEVEN_PILLS}.`);
  if (!isCovered || missesOften) return adviseCondoms(today, course, skip);

  const now = stepNow(today, course);
  if (now && today.outcome === 'unanswered') {
    return {
      ...now.ring,
      note: 'Log it, or take it now',
      keptSteps: steps(now.step),
      advice: steps(now.step, 'Then take the next one at your usual time.', combinedOnly(today)),
    };
  }
  const pause = !isTaken(today) && advisePause(today, course);
  if (pause && today.awaitsPack) {
    const nextPillOn = inWords(today.lastTaken + BREAK_DAYS + 1);
    return {
      headline: 'Pill or break today?',
      note: `Next pill by ${nextPillOn}`,
      isPending: true,
      keptSteps: [`Take your next pill no later than ${nextPillOn}.`],
      advice: steps(
        pause,
        'No break planned? Take your pill now, and go on at your usual time.',
        LOG_IT,
      ),
    };
  }
  if (now) {
    const beganBreakEarly = missed > 0 && course.days.at(-2)?.outcome === 'off';
    const { note, promise } = describeDeadline(course);
    return {
      ...now.ring,
      note,
      promise,
      keptSteps: steps(now.step),
      advice: steps(
        now.step,
        beganBreakEarly &&
          'You missed the last pill of your old pack, so this break must not get longer.',
        promise,
        pause,
        combinedOnly(today),
        LOG_IT,
      ),
    };
  }

  if (mayGoOn(today)) return adviseGoingOn(today, course);

  const pack = describePack(today, course);
  const promise = describeLastMiss(today, course);
  const advise = (...lines: Parameters<typeof steps>) => ({
    ...pack,
    promise,
    advice: steps(...lines, skip, promise),
  });
  if (need !== 'pill' && missed > 0) {
    return advise(
      `Start your next pack a day early if you can, and no later than ${nextPackOn(today)}.`,
      'You missed the last pill of your pack, so your days without hormones began early.',
      combinedOnly(today),
      LOG_IT,
    );
  }
  if (need !== 'pill') {
    return advise(
      need === 'placebo'
        ? steps(
            today.isLogged && "Today's placebo pill is logged.",
            'These pills hold no hormones, so a forgotten one does no harm.',
          )
        : 'No pill today.',
      `You stay protected if you start your next pack on ${nextPackOn(today)}, and no later.`,
      askAboutPlacebo(today),
      // Once in a break is enough.
      number === start.pattern.active + 1 &&
        `Is yours a mini-pill? Most of those have no ${offDaysOf(today)}.`,
    );
  }
  if (!isTaken(today))
    return advise(
      `Take today's pill at ${timeInWords(course.dueAt(day))}, and log it.`,
      'You are up to date.',
    );

  const yesterday = course.days.at(-2);
  if (yesterday?.outcome === 'missed' && !(number === 1 && start.isReported)) {
    return {
      ...urgent("Take yesterday's pill"),
      note: "Today's pill is logged",
      promise: ONE_MISSED,
      advice: steps(
        "Take yesterday's pill now: two on one day are fine.",
        ONE_MISSED,
        combinedOnly(today),
        LOG_IT,
      ),
    };
  }
  return advise(
    course.packDayOn(day + 1)?.need === 'pill'
      ? 'You are up to date. Take your next pill at your usual time and you stay protected.'
      : `That was the last active pill of this pack, well done. You stay protected through the ${offDaysOf(today)}.`,
  );
}

/** FSRH for desogestrel, SPR for drospirenone. */
const OTHER_MINI_PILLS = steps(
  'Does the package say desogestrel? Up to 12 hours late is fine.',
  'Does the package say drospirenone? Up to 24 hours late is fine, but use condoms for 7 days after two missed pills.',
);
const DROSPIRENONE_PILLS = 7;
const DROSPIRENONE = `Does the package say drospirenone? Use condoms until you have taken ${DROSPIRENONE_PILLS} pills in a row.`;
/** SPR: it protects at once only from the first day of a period. */
const NEW_DROSPIRENONE = `Does the package say drospirenone, and is that new to you? Unless you began on the first day of your period, use condoms until you have taken ${DROSPIRENONE_PILLS} pills in a row.`;

const LOG_ITS_TIME = 'Pill taken in time? Log it with its time.';

const LATE_MINI_PILL = steps(
  'A pill was more than 3 hours late.',
  LOG_ITS_TIME,
  EMERGENCY_AFTER.latePill,
  OTHER_MINI_PILLS,
);

const MINI_PILL_STARTS = explainStarts(
  'you took the mini-pill last month too, on time and without a break',
);

const MINI_PILL_CAUSES: Record<PillDay['cause'], Steps> = {
  unknown: steps(MINI_PILL_STARTS.unknown, NEW_DROSPIRENONE),
  noPeriod: steps(MINI_PILL_STARTS.noPeriod, NEW_DROSPIRENONE),
  changed: steps(MINI_PILL_STARTS.changed, NEW_DROSPIRENONE),
  began: steps(MINI_PILL_STARTS.began, NEW_DROSPIRENONE),
  missed: LATE_MINI_PILL,
  slips: LATE_MINI_PILL,
  latePack: LATE_MINI_PILL,
  sick: steps('You were sick, so a pill may not have worked.', EMERGENCY_AFTER.sickness),
  waited: steps(explainWait('pill'), DROSPIRENONE),
};

const LAPSES: readonly PillDay['cause'][] = ['missed', 'slips', 'latePack', 'sick', 'waited'];

/** What she has to do if hers is drospirenone, on a day on which other mini-pills protect her already. */
export function adviseDrospirenone({ day, cause, inRow }: PillDay, { days }: PillCourse) {
  if (inRow >= DROSPIRENONE_PILLS) return undefined;
  if (!LAPSES.includes(cause)) return NEW_DROSPIRENONE;
  // One missed pill does it no harm.
  const hasMissedMore = days.some(
    (past) => past.missed > 1 && past.day <= day && day - past.day <= DROSPIRENONE_PILLS,
  );
  return ['sick', 'waited'].includes(cause) || hasMissedMore ? DROSPIRENONE : undefined;
}

/** Advice for the mini-pill, which may be at most three hours late. */
export function adviseMiniPill(today: PillDay, course: PillCourse): Advice {
  const { day, missed, isCovered, cause, coveredFrom, toGo, hasStopped } = today;
  const twoDays = `${USE_CONDOMS} for the next 2 days.`;
  if (hasStopped) return stopped('Take a pill now.', twoDays);
  if (!isCovered && missed > 0) {
    return {
      ...urgent('Take your pill now'),
      note: 'Use condoms',
      advice: steps(
        'Take your pill now, only one, and the next at your usual time.',
        twoDays,
        MINI_PILL_CAUSES[cause],
        LOG_ITS_TIME,
      ),
    };
  }

  const now = stepNow(today, course);
  if (!isCovered) {
    const lastNeeded = course.dueAt(day + toGo - (isTaken(today) ? 0 : 1));
    const takenAt = Math.max(course.dueAt(day), course.now);
    const until = Math.max(coveredFrom ?? takenAt + 2 * DAY, lastNeeded);
    const condoms = `${CONDOMS_UNTIL} ${momentInWords(until, course.now)}.`;
    return {
      ...(now
        ? { ...now.ring, note: 'Use condoms' }
        : describeCondoms(today, course, `Condoms until ${endInWords(until, course.now)}`)),
      keptSteps: steps(now?.step, condoms),
      advice: steps(now?.step, condoms, 'Take each pill on time.', MINI_PILL_CAUSES[cause]),
    };
  }

  // Protection is back after two days, while emergency contraception still works.
  const lapse = course.days
    .slice(-EMERGENCY_DAYS - 1)
    .findLast((past) => !past.isCovered && LAPSES.includes(past.cause));
  const afterLapse =
    lapse &&
    steps(EMERGENCY_AFTER.lapse, MINI_PILL_CAUSES[lapse.cause] === LATE_MINI_PILL && LOG_ITS_TIME);
  const ifDrospirenone = adviseDrospirenone(today, course);
  if (now) {
    const { note, promise } = describeDeadline(course);
    return {
      ...now.ring,
      note,
      promise,
      advice: steps(
        now.step,
        promise,
        afterLapse,
        ifDrospirenone,
        today.outcome !== 'unanswered' && 'Pill already taken? Log it with its time.',
      ),
    };
  }
  const next = isTaken(today) ? day + 1 : day;
  const isEarly = course.dueAt(next) < course.usualAt(next);
  return {
    ...describePack(today, course),
    advice: steps(
      `Take your next pill at ${timeInWords(course.dueAt(next))}${isEarly ? ', 24 hours after the last one' : ''}.`,
      isEarly
        ? 'To get back to your usual time, take it up to 2 hours later each day.'
        : 'The mini-pill may be only 3 hours late.',
      afterLapse,
      ifDrospirenone,
    ),
  };
}
