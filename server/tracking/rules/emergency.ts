/** Emergency contraception: how long after sex it works, and its effect on the regular method. */

import { IF_POSITIVE, TEST_AFTER_SEX, TEST_AFTER_WEEKS } from '#/constants/pregnancyTest';
import { range } from '#/utils/lists';
import { type Day, dayOf, type Hours, inWords, lastDayInWords, midnight } from '../../time/days';
import { METHODS, type MethodKey } from './methods';
import {
  type Assessment,
  hasTime,
  isDose,
  isWithin,
  type MethodDay,
  type Span,
  steps,
  type Usage,
  type Weakening,
} from './usage';
import { isVomited, VOMITING_WINDOW } from './vomiting';

/** SPR 2024: emergency contraception works up to five days after sex. */
export const EMERGENCY_DAYS = 5;
/** The usual emergency pills, with levonorgestrel, work poorly after three days. */
export const LEVONORGESTREL_HOURS: Hours = 72;

/** Who can give emergency contraception: pharmacists in some countries, doctors in all. */
export const PROVIDER = 'a doctor or pharmacist';

const askAboutSex = (when: string) =>
  `Had sex without a condom ${when}? Ask ${PROVIDER} today about emergency contraception.`;

/** Part of the advice from a lapse until protection is back, also once the late dose is logged. */
export const EMERGENCY = askAboutSex(`in the last ${EMERGENCY_DAYS} days`);

/** The variants for when only a certain time matters. */
export const EMERGENCY_AFTER = {
  latePill: askAboutSex('since your pill was due'),
  sickness: askAboutSex('since you were sick'),
  lapse: askAboutSex('while you were not protected'),
  removal: askAboutSex('since the removal'),
  emergencyPill: askAboutSex('since your emergency pill'),
};

const QUESTIONS = [EMERGENCY, ...Object.values(EMERGENCY_AFTER)];

/** The step of an advice that asks about sex without protection, if it has one. */
export const emergencyStepIn = (advice: string[]) =>
  advice.find((step) => QUESTIONS.includes(step));

/** The day of the latest unprotected sex that emergency contraception still works for, if she has taken none since. */
export function emergencyDay({ unprotectedSex, emergencyPills, earlier }: Usage, today: Day) {
  const { injection } = earlier;
  const latest = Math.max(
    ...unprotectedSex.filter((at) => !injection || !isWithin(dayOf(at), injection)),
  );
  const isOver = today - dayOf(latest) > EMERGENCY_DAYS;
  const isCovered = emergencyPills.some(
    (pill) =>
      !pill.isLost &&
      // Logged by its day alone, it may have been taken at any time of that day.
      (pill.at >= latest || (!hasTime(pill) && dayOf(pill.at) === dayOf(latest))),
  );
  return isOver || isCovered ? undefined : dayOf(latest);
}

/** Whether she has kept down an emergency pill in the last days. It covers the sex before it. */
export const hasActed = (emergencyPills: Usage['emergencyPills'], today: Day) =>
  emergencyPills.some(({ at, isLost }) => !isLost && today - dayOf(at) <= EMERGENCY_DAYS);

/** No log shows whether her IUD is still in its place. */
const IF_IUD_MOVED = `Do you think that your IUD has moved? Then ask ${PROVIDER} today about emergency contraception.`;

export const NOT_NEEDED = `You need no emergency contraception: by your logs you were protected for the last ${EMERGENCY_DAYS} days.`;

/** For her whose earlier use the app doesn't know. */
export const NOT_IF_USED_BEFORE =
  'You need no emergency contraception if you have used your method for over a month, with no slip and no more than your usual break.';

/** How well she was protected on each of the days on which emergency contraception still works. */
export type LastDays = {
  wasProtected: boolean;
  /** She was if she already used her method before, and she has taken no emergency pill. */
  ifUsedBefore: boolean;
  /** She was unless a medicine that the app can't judge weakens her method: what to do after sex. */
  inDoubt?: string;
  /** Not on all of them if her mini-pill is drospirenone. */
  exceptDrospirenone: boolean;
  /** Why a late or missed dose does no harm, or what is left to do for that. */
  promise?: string;
};

export function protectionInLastDays(
  {
    method,
    assessment,
    days,
    emergencyPills = [],
  }: {
    method?: MethodKey;
    assessment?: Assessment;
    /** Her days up to today, also with earlier methods. */
    days: MethodDay[];
    emergencyPills?: Usage['emergencyPills'];
  },
  today: Day,
): LastDays {
  const { verdict, injection } = assessment ?? {};
  const used = new Map(days.map((day) => [day.day, day]));
  const latest = days.at(-1)?.day ?? today;
  // An injection that works by now says nothing about the days before.
  const before = injection && isWithin(today, injection) ? undefined : verdict;
  // With the day before, because protection may have begun only after sex on the first one.
  const lastDays = range(today - EMERGENCY_DAYS - 1, today + 1)
    // A new method has no days before its first dose, but an injection works on.
    .filter((day) => !injection || !isWithin(day, injection))
    // Before the first dose of a new method, the one before may still protect her.
    .map(
      (day): Partial<MethodDay> | undefined => used.get(day) ?? (day > latest ? before : undefined),
    );
  const isProtected = (day?: Partial<MethodDay>) => day?.protection === 'PROTECTED';
  const unsafe = lastDays.filter((day) => !isProtected(day));
  const exceptDrospirenone = lastDays.some((day) => day?.exceptDrospirenone);
  const isInDoubt =
    !hasActed(emergencyPills, today) && !exceptDrospirenone && unsafe.every((day) => day?.inDoubt);
  const isSafeIf = (day?: Partial<MethodDay>) => !day || isProtected(day) || day.ifUsedBefore;
  return {
    wasProtected: unsafe.length === 0,
    ifUsedBefore:
      !hasActed(emergencyPills, today) &&
      lastDays.some((day) => day?.ifUsedBefore) &&
      lastDays.every(isSafeIf),
    inDoubt: isInDoubt ? unsafe[0]?.inDoubt : undefined,
    exceptDrospirenone,
    promise: method === 'IUD' ? IF_IUD_MOVED : verdict?.promise,
  };
}

/** Bleeding in the week after an emergency pill may come from the pill. */
const PERIOD_AFTER_DAYS = 7;

/** She is reminded of the test for a week, unless a period has come, or sex without protection makes it too early. */
export function remindOfTest({ emergencyPills, unprotectedSex, periodStarts }: Usage, today: Day) {
  const latest = dayOf(Math.max(...unprotectedSex));
  const lastPeriod = Math.max(...periodStarts);
  const isDue = emergencyPills
    .map(({ at }) => dayOf(at))
    .some(
      (day) =>
        Math.floor((today - day) / 7) === TEST_AFTER_WEEKS &&
        latest <= day &&
        lastPeriod < day + PERIOD_AFTER_DAYS,
    );
  return (
    isDue &&
    `Take a pregnancy test now: you took an emergency pill ${TEST_AFTER_WEEKS} weeks ago. ${IF_POSITIVE}`
  );
}

export const VOMITED = `You were sick within ${VOMITING_WINDOW} hours of your emergency pill, so it may not have worked. Ask ${PROVIDER} today for another one.`;

/** Why she needs condoms after the wait for an emergency pill. */
export const explainWait = (name: string) =>
  steps(`Your ${name} couldn't protect you in the days after your emergency pill.`, EMERGENCY);

const ASK_TODAY = `Ask ${PROVIDER} today about emergency contraception.`;
const ASK_UNLESS_USED_BEFORE = `${NOT_IF_USED_BEFORE} Otherwise ask ${PROVIDER} today about it.`;

export const emergencyAdvice = (
  sexOn: Day,
  today: Day,
  { emergencyPills }: Usage,
  { ifUsedBefore, inDoubt }: Partial<LastDays> = {},
) =>
  steps(
    inDoubt ?? (ifUsedBefore ? ASK_UNLESS_USED_BEFORE : ASK_TODAY),
    `You logged unprotected sex on ${inWords(sexOn)}, so it can work until ${lastDayInWords(sexOn + EMERGENCY_DAYS, today)}. The sooner, the better.`,
    hasActed(emergencyPills, today) &&
      'Was the sex that you logged before your emergency pill? Delete that log, and log it again with its time.',
  );

/** She has logged sex on a day on which most mini-pills protected her. */
export const emergencyAfterDrospirenone = (sexOn: Day) =>
  `Does the package say drospirenone? Then ask ${PROVIDER} today about emergency contraception: on ${inWords(sexOn)}, when you had sex, it didn't protect you yet.`;

/** These steps, if an advice begins with them. */
export const emergencyAdviceIn = (advice: string[]) =>
  [ASK_TODAY, ASK_UNLESS_USED_BEFORE].includes(advice[0] ?? '') ? advice.slice(0, 2) : [];

/** SPR: days of condoms after an emergency pill, or after the start of hormones that follow it. */
export const CONDOM_DAYS: Partial<Record<MethodKey, number>> = {
  THE_PILL: 7,
  MINI_PILL: 2,
  THE_PATCH: 7,
  THE_RING: 7,
  INJECTION: 7,
  IMPLANT: 7,
  IUD: 7,
};
/** Once in place, these are not affected by a later emergency pill. */
export const LASTING: readonly MethodKey[] = ['INJECTION', 'IMPLANT', 'IUD'];
/** SPR: after an emergency pill with ulipristal, hormones wait for five days, because each weakens the other. */
export const ULIPRISTAL_DAYS = 5;

export const isCopperIud = ({ method, settings }: Usage) =>
  method === 'IUD' && !settings.at(-1)?.isHormonal;

/** The logged emergency pill that she may be logging again, once she knows which one it was. */
export const findLoggedPill = <Pill extends { at: Hours }>(logged: Pill[], at: Hours) =>
  logged.findLast((pill) => Math.abs(dayOf(at) - dayOf(pill.at)) < ULIPRISTAL_DAYS);

/**
 * All her emergency pills in the order in which she logged them, given when she was sick. One that she has logged again
 * has the same time, and its last log tells which one it was.
 */
export function emergencyPillsOf(
  taken: Omit<Usage['emergencyPills'][number], 'isLost'>[],
  sickAt: Hours[],
): Usage['emergencyPills'] {
  const kept = taken.filter((pill) => !hasTime(pill) || !isVomited(pill.at, sickAt));
  const lastKeptAt = Math.max(...kept.map(({ at }) => at));
  return taken.map(({ at }) => ({
    at,
    isUlipristal: taken.findLast((other) => other.at === at)?.isUlipristal,
    isLost: at > lastKeptAt,
  }));
}

/** Whether a method's next dose can wait. */
export const canWait = (method: MethodKey) => METHODS[method].pattern !== undefined;

export type Wait = Span & {
  /** With a day alone, the end of that day. */
  takenAt: Hours;
  isLost: boolean;
};

/**
 * The days on which pill, mini-pill, patch or ring wait for an emergency pill, whose work their hormones could
 * undo. Until she tells which one it was, it may be one with ulipristal.
 */
export function waitsOf({ method, emergencyPills, earlier: { injection } }: Usage): Wait[] {
  if (!canWait(method)) return [];
  return emergencyPills
    .filter(({ isUlipristal }) => isUlipristal !== false)
    .map(({ at, isLost }) => {
      const from = dayOf(at);
      const takenAt = hasTime({ at }) ? at : midnight(from + 1);
      return { from, until: from + ULIPRISTAL_DAYS - 1, takenAt, isLost };
    })
    .filter(({ from }) => !injection || !isWithin(from, injection));
}

const isWaiting = (day: Day, usage: Usage) => waitsOf(usage).some((wait) => isWithin(day, wait));

/** Whether her method has begun to ask for condoms on that day or since, because it was new or she missed a dose. */
function asksForCondomsSince(from: Day, { days, verdict }: Assessment) {
  if (days.length === 0) return verdict.protection === 'NOT_PROTECTED';
  const isCounting = (one?: MethodDay) => one?.protection === 'NOT_PROTECTED' && isDose(one.mark);
  return days.some(
    ({ day, protection }, index) =>
      day >= from && protection === 'NOT_PROTECTED' && !isCounting(days[index - 1]),
  );
}

/**
 * The condoms after an emergency pill, if her hormones don't wait for it, and her method doesn't ask for as many days
 * of them anyway. One that she vomited may still have weakened them.
 */
export function weakenedByEmergencyPill(
  usage: Usage,
  assessment: Assessment,
  today: Day,
): Weakening[] {
  const { method, emergencyPills } = usage;
  const begunOn = assessment.days[0]?.day;
  const days = CONDOM_DAYS[method];
  if (!days || isCopperIud(usage)) return [];
  return emergencyPills.flatMap(({ at, isLost, isUlipristal }): Weakening[] => {
    const takenOn = dayOf(at);
    const waitUntil = takenOn + ULIPRISTAL_DAYS;
    const from = Math.max(takenOn, begunOn ?? today);
    const isInPlace =
      LASTING.includes(method) &&
      (begunOn ?? today) < takenOn &&
      assessment.days.some(({ day, protection }) => day === takenOn && protection === 'PROTECTED');
    if (from > waitUntil || isInPlace || isWaiting(takenOn, usage)) return [];
    const countsFrom = isUlipristal === false ? from : waitUntil;
    const until = countsFrom + days;
    const isCounted =
      (begunOn === undefined || countsFrom === from) && asksForCondomsSince(from, assessment);
    const firstStep =
      isUlipristal !== false &&
      begunOn === undefined &&
      today < waitUntil &&
      `Start no earlier than ${inWords(waitUntil)}${isUlipristal ? '' : ', unless your emergency pill was one without ulipristal'}.`;
    const advice = steps(
      isLost && today - takenOn <= EMERGENCY_DAYS && VOMITED,
      !isCounted && [
        `Use condoms until ${lastDayInWords(until, today)}: you took an emergency pill on ${inWords(takenOn)}.`,
        TEST_AFTER_SEX,
      ],
    );
    return firstStep || advice.length > 0
      ? [{ from, until, firstStep, advice, isLonger: !isCounted }]
      : [];
  });
}
