/** Emergency contraception: how long after sex it works, and its effect on the regular method. */

import { IF_POSITIVE, TEST_AFTER_SEX, TEST_AFTER_WEEKS } from '#/constants/pregnancyTest';
import { type Day, dayOf, inWords, lastDayInWords } from '../../time/days';
import type { MethodKey } from './methods';
import { isWithin, steps, type Usage, type Weakening } from './usage';
import { VOMITING_WINDOW } from './vomiting';

/** SPR 2024: emergency contraception works up to five days after sex. */
export const EMERGENCY_DAYS = 5;

const askAboutSex = (when: string) =>
  `Had sex without a condom ${when}? Ask a pharmacist today about emergency contraception.`;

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
  const hasActed = emergencyPills.some(({ at, isVomited }) => at >= latest && !isVomited);
  return isOver || hasActed ? undefined : dayOf(latest);
}

/** She is reminded of the test for a week, unless sex without protection since then makes it too early. */
export function remindOfTest({ emergencyPills, unprotectedSex }: Usage, today: Day) {
  const latest = dayOf(Math.max(...unprotectedSex));
  const isDue = emergencyPills.some(
    ({ at }) => Math.floor((today - dayOf(at)) / 7) === TEST_AFTER_WEEKS && latest <= dayOf(at),
  );
  return (
    isDue &&
    `Take a pregnancy test now: you took an emergency pill ${TEST_AFTER_WEEKS} weeks ago. ${IF_POSITIVE}`
  );
}

const VOMITED = `You were sick within ${VOMITING_WINDOW} hours of your emergency pill, so it may not have worked. Ask a pharmacist today for another one.`;

const ASK_TODAY = 'Ask a pharmacist or doctor today about emergency contraception.';

export const emergencyAdvice = (sexOn: Day, today: Day) =>
  steps(
    ASK_TODAY,
    `You logged unprotected sex on ${inWords(sexOn)}, so it can work until ${lastDayInWords(sexOn + EMERGENCY_DAYS, today)}. The sooner, the better.`,
  );

/** She has logged sex on a day on which most mini-pills protected her. */
export const emergencyAfterDrospirenone = (sexOn: Day) =>
  `Does the package say drospirenone? Then ask a pharmacist today about emergency contraception: on ${inWords(sexOn)}, when you had sex, it didn't protect you yet.`;

/** These steps, if an advice begins with them. */
export const emergencyAdviceIn = (advice: string[]) =>
  advice[0] === ASK_TODAY ? advice.slice(0, 2) : [];

/** SPR: days of condoms after an emergency pill, or after the start of hormones that follow it. */
const CONDOM_DAYS: Partial<Record<MethodKey, number>> = {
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

/**
 * The app can't know which emergency pill it was, so the condoms last as long as one with ulipristal asks for.
 * One that she vomited may still have weakened her hormones.
 */
export function weakenedByEmergencyPill(usage: Usage, begunOn: Day, today: Day): Weakening[] {
  const { method, emergencyPills } = usage;
  const days = CONDOM_DAYS[method];
  if (!days || isCopperIud(usage)) return [];
  return emergencyPills.flatMap(({ at, isVomited }): Weakening[] => {
    const takenOn = dayOf(at);
    const waitUntil = takenOn + ULIPRISTAL_DAYS;
    const from = Math.max(takenOn, begunOn);
    if (from > waitUntil || (LASTING.includes(method) && begunOn < takenOn)) return [];
    const until = waitUntil + days;
    const untilSooner = from + days;
    const sooner =
      today > untilSooner
        ? 'you need condoms for it no longer'
        : `you need condoms for it only until ${lastDayInWords(untilSooner, today)}`;
    return [
      {
        from,
        until,
        firstStep:
          today < waitUntil &&
          `Was your emergency pill one with ulipristal? Then your hormones should wait until ${inWords(waitUntil)}. If not, go on with them.`,
        advice: steps(
          isVomited && today - takenOn <= EMERGENCY_DAYS && VOMITED,
          `Use condoms until ${lastDayInWords(until, today)}: you took an emergency pill on ${inWords(takenOn)}.`,
          untilSooner < until &&
            `Was your emergency pill one without ulipristal? Then ${sooner}. A pharmacist can tell you which one it was.`,
          TEST_AFTER_SEX,
        ),
      },
    ];
  });
}
