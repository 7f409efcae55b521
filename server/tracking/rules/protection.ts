/** Is she protected, now and on each past day, by her method and by all that weakens it or still covers her? */

import type { ProtectionStatus } from '#/records/protectionStatuses';
import { type Day, dayOf, type Hours, inWords } from '../../time/days';
import { type Dose, protectedUntil, protectionByDoses } from '../protectionByDoses';
import { CONDOMS_UNTIL, USE_CONDOMS } from './condoms';
import { assessEachTime } from './eachTime';
import {
  EMERGENCY,
  EMERGENCY_AFTER,
  EMERGENCY_DAYS,
  emergencyAdvice,
  emergencyAfterDrospirenone,
  emergencyDay,
  emergencyStepIn,
  hasActed,
  isCopperIud,
  protectionInLastDays,
  remindOfTest,
  VOMITED,
  weakenedByEmergencyPill,
} from './emergency';
import { assessLongActing } from './longActing';
import { askAboutClots, type TakenMedicine, weakenedByMedicines } from './medicines';
import { METHODS, type MethodKey } from './methods';
import { assessPatchOrRing } from './patchAndRing';
import { assessPills } from './pills';
import { coveredUntilStart } from './starts';
import { asksToAnswer, findUnanswered } from './unanswered';
import {
  type Assessment,
  inLines,
  isWithin,
  type MethodDay,
  steps,
  type Usage,
  type Verdict,
  type Weakening,
} from './usage';
import { weakenedByVomiting } from './vomiting';
import { applyWaits } from './waiting';

type Rule = (usage: Usage, now: Hours) => Assessment;

const RULES: Record<MethodKey, Rule> = {
  THE_PILL: assessPills,
  MINI_PILL: assessPills,
  THE_PATCH: assessPatchOrRing,
  THE_RING: assessPatchOrRing,
  INJECTION: assessLongActing,
  IMPLANT: assessLongActing,
  IUD: assessLongActing,
  CONDOMS: assessEachTime,
  DIAPHRAGM: assessEachTime,
  WITHDRAWAL: assessEachTime,
  RHYTHM_METHOD: assessEachTime,
  NONE: assessEachTime,
  PERIOD_TRACKER: assessEachTime,
};

function weakenVerdict(own: Verdict, now: Weakening[]): Verdict {
  // Of two reasons, the one that lasts longer gives the date, and one without an end gives none.
  const endOf = ({ until }: Weakening) => (Number.isFinite(until) ? until : 0);
  const sure = now
    .filter(({ isPossible, advice }) => !isPossible && advice.length > 0)
    .sort((a, b) => endOf(a) - endOf(b))
    .at(-1);
  const possible = now.filter(({ isPossible }) => isPossible);
  const reasons = steps(...[sure, ...possible].map((one) => one?.advice));
  const first = steps(
    now.some(({ advice }) => advice.includes(VOMITED)) && VOMITED,
    now.findLast(({ firstStep }) => firstStep)?.firstStep,
  );
  const withoutEarlierDate = (advice: string[] = []) =>
    advice.filter((step) => !sure?.isLonger || !step.startsWith(CONDOMS_UNTIL));
  if (own.protection === 'NOT_PROTECTED') {
    const untilBoth =
      sure &&
      sure.isLonger === undefined &&
      'There are two reasons for condoms, so keep using them until both are over.';
    return {
      ...own,
      // Its own end date for condoms may now be too early.
      note: own.isPending ? own.note : undefined,
      advice: steps(first, withoutEarlierDate(own.advice), reasons, untilBoth),
    };
  }
  const note = (sure ?? possible[0])?.note ?? 'Use condoms';
  return {
    ...own,
    protection: 'PROTECTION_AFFECTED',
    isUnclear: !sure && own.protection === 'PROTECTED',
    note: own.headline === USE_CONDOMS ? undefined : note,
    // The rest of the method's own advice would promise protection.
    advice: own.isPending
      ? steps(first, own.keptSteps ?? own.advice[0], reasons)
      : steps(first, reasons, withoutEarlierDate(own.keptSteps)),
  };
}

/** Lowers the protection on days when something weakens the method, or may do so. */
function weaken({ verdict, ...rest }: Assessment, weakenings: Weakening[], today: Day): Assessment {
  const days = rest.days.map((day): MethodDay => {
    const { protection, ifUsedBefore } = day;
    const reasons = weakenings.filter((one) => isWithin(day.day, one));
    const isProtected = protection === 'PROTECTED';
    if (reasons.length === 0 || !(isProtected || ifUsedBefore)) return day;
    return {
      ...day,
      protection: isProtected ? 'PROTECTION_AFFECTED' : protection,
      ifUsedBefore: reasons.every(({ advice }) => advice.some(asksToAnswer)),
      inDoubt: isProtected && reasons.every((one) => one.inDoubt) ? reasons[0]?.inDoubt : undefined,
    };
  });
  const now = weakenings.filter((one) => isWithin(today, one));
  return { ...rest, days, verdict: now.length > 0 ? weakenVerdict(verdict, now) : verdict };
}

/** Before the first dose of a new method, the one before still protects her in its planned break. */
function coverBeforeStart(assessment: Assessment, usage: Usage, today: Day): Assessment {
  const { days, verdict } = assessment;
  const hasNotBegun = days.length === 0 && verdict.protection === 'NOT_PROTECTED';
  const startBy = hasNotBegun ? coveredUntilStart(today, usage) : undefined;
  if (startBy === undefined) return assessment;
  const by = startBy === today ? 'today' : `by ${inWords(startBy)}`;
  const advice = steps(
    `Start your new method ${by}, and log it.`,
    'Your last one protects you until then, and no longer.',
  );
  const note = `Start ${by}`;
  return { ...assessment, verdict: { ...verdict, protection: 'PROTECTED', note, advice } };
}

/** An injection goes on working after a change, whatever happens with the new method and weakens that. */
function coverByInjection(assessment: Assessment, { earlier }: Usage, today: Day): Assessment {
  const { injection } = earlier;
  if (!injection) return assessment;
  const { verdict } = assessment;
  const until = inWords(injection.until);
  const neverHadIt = injection.isEntered
    ? 'Never had that injection? Under "Log", "Change Method", choose "Injection" again, and then your own method at once.'
    : 'Never had that injection? Delete it in your log history.';
  if (verdict.protection === 'NONE') {
    if (!isWithin(today, injection)) return assessment;
    const step = `Your last injection still protects you until ${until}.`;
    const advice = steps(verdict.advice, step, neverHadIt);
    // Today shows no advice to a user without a method, but the plans show the promise.
    const note = verdict.note ?? `Injection until ${until}`;
    return { ...assessment, verdict: { ...verdict, note, promise: neverHadIt, advice } };
  }
  const days = assessment.days.map(
    (day): MethodDay => (isWithin(day.day, injection) ? { ...day, protection: 'PROTECTED' } : day),
  );
  if (!isWithin(today, injection)) return { ...assessment, days };
  if (verdict.protection === 'PROTECTED') {
    // A lapse of the new method did no harm.
    const isHarmless = isWithin(today - EMERGENCY_DAYS, injection);
    const question = isHarmless && emergencyStepIn(verdict.advice);
    const advice = verdict.advice.filter((step) => step !== question);
    return { ...assessment, days, verdict: { ...verdict, advice } };
  }
  return {
    ...assessment,
    days,
    verdict: {
      protection: 'PROTECTED',
      headline: verdict.headline === USE_CONDOMS ? 'Injection still works' : verdict.headline,
      note: `Injection until ${until}`,
      isPending: verdict.isPending,
      icon: verdict.icon,
      advice: steps(
        `Your last injection still protects you until ${until}, so you need no condoms for now.`,
        neverHadIt,
        'Your new method protects you by itself once you have used it as planned for 7 days in a row.',
      ),
    },
  };
}

/** Her method's rules may promise less than her doses give, and never more. */
function limitToDoses(verdict: Verdict, doses: Dose[], now: Hours) {
  const isPromised = verdict.protection === 'PROTECTED';
  if (!isPromised || protectedUntil(protectionByDoses(doses), now) !== undefined) return verdict;
  const today = dayOf(now);
  const advice = steps(
    'Use condoms until you have used your method as planned for 7 days in a row.',
    EMERGENCY,
  );
  return weakenVerdict(verdict, [{ from: today, until: today, advice }]);
}

/** Puts the advice on unprotected sex first, unless this method covers it. */
function keepEmergencyAdvice(assessment: Assessment, usage: Usage, today: Day) {
  const { days, verdict } = assessment;
  const { advice, protection } = verdict;
  const sexOn = emergencyDay(usage, today);
  if (sexOn === undefined || RULES[usage.method] === assessEachTime) return advice;
  const protectedDays = days.filter((day) => day.protection === 'PROTECTED').map(({ day }) => day);
  // On the day of the start she may have had sex before it.
  const wasProtected = protectedDays.includes(sexOn) && protectedDays.includes(sexOn - 1);
  const isExcept = days.some(({ day, exceptDrospirenone }) => day === sexOn && exceptDrospirenone);
  if (wasProtected && isExcept) return steps(advice, emergencyAfterDrospirenone(sexOn));
  // A copper IUD is emergency contraception itself.
  if (wasProtected || (isCopperIud(usage) && protection === 'PROTECTED')) return advice;
  const question = emergencyStepIn(advice);
  const others = advice.filter((step) => step !== question);
  const lastDays = protectionInLastDays({ ...usage, assessment, days }, today);
  return steps(emergencyAdvice(sexOn, today, usage, lastDays), others);
}

/** What to ask about the end of her last method, for as long as emergency contraception can work. */
function askAboutLast(advice: string[], { days, verdict }: Assessment, usage: Usage, today: Day) {
  const { emergency } = usage.earlier;
  // What still protects her before the first dose of a new method has had no lapse.
  if (days.length === 0 && verdict.protection === 'PROTECTED') return undefined;
  const safeDays = days.filter(
    ({ day, protection }) => today - day <= EMERGENCY_DAYS && protection === 'PROTECTED',
  );
  // Nor has an earlier injection that has worked for longer than emergency contraception could.
  if (safeDays.length > EMERGENCY_DAYS) return undefined;
  const isOver = !emergency || today - emergency.since > EMERGENCY_DAYS;
  const isAsked = emergencyStepIn(advice) || emergencyDay(usage, today) !== undefined;
  return !isOver && !isAsked && !isCopperIud(usage) && emergency.step;
}

/** Adds what there is to do about sex without protection. */
function completeAdvice(assessment: Assessment, usage: Usage, today: Day) {
  const own = keepEmergencyAdvice(assessment, usage, today);
  const advice = steps(askAboutLast(own, assessment, usage, today), own);
  const isActing = hasActed(usage.emergencyPills, today);
  return steps(
    advice.map((step) =>
      isActing && emergencyStepIn([step]) ? EMERGENCY_AFTER.emergencyPill : step,
    ),
    remindOfTest(usage, today),
  );
}

/**
 * The protection now and on every day since the method was started. The verdict of her method's own rules may still be
 * changed, in this order:
 * 1. `coverBeforeStart`: her last method protects her until the first dose.
 * 2. `applyWaits`: her hormones wait for an emergency pill.
 * 3. `weaken`: unanswered days, vomiting, emergency pills and medicines lower it.
 * 4. `coverByInjection`: an earlier injection protects her whatever happens.
 * 5. `limitToDoses`: it promises no more than her doses give.
 * 6. `completeAdvice`: the advice on sex without protection is added.
 */
export function assessProtection(usage: Usage, medicines: TakenMedicine[], now: Hours) {
  const today = dayOf(now);
  const assess = (given: Usage) => {
    const assessAt = (at: Hours) => RULES[usage.method](given, at);
    return applyWaits(coverBeforeStart(assessAt(now), given, today), given, now, assessAt);
  };
  const assessment = assess(usage);
  const unanswered = findUnanswered(usage, assessment, assess, today);
  const since = dayOf(usage.settings[0].at);
  // Days before the set-up never count as unprotected, because the earlier history is unknown.
  const days = assessment.days.map((day): MethodDay => {
    const isOpen = unanswered.days.includes(day.day) && day.mark !== 'DUE';
    if (isOpen) {
      const ifUsedBefore = day.ifUsedBefore || day.protection === 'PROTECTED';
      return { ...day, mark: undefined, protection: 'NONE', ifUsedBefore };
    }
    return day.day < since && day.protection !== 'PROTECTED' ? { ...day, protection: 'NONE' } : day;
  });
  const weakenings = [
    ...unanswered.weakenings,
    ...weakenedByVomiting(usage),
    ...weakenedByEmergencyPill(usage, { ...assessment, days }, today),
    ...weakenedByMedicines(usage.method, medicines, today),
  ];
  const weakened = weaken({ ...assessment, days }, weakenings, today);
  const promised = coverByInjection(weakened, usage, today);
  const allDoses = [...usage.earlier.doses, ...(assessment.doses ?? [])];
  const covered = { ...promised, verdict: limitToDoses(promised.verdict, allDoses, now) };
  const verdict = { ...covered.verdict, advice: completeAdvice(covered, usage, today) };
  return {
    ...covered,
    injection: covered.injection ?? usage.earlier.injection,
    unanswered: unanswered.open,
    doses: unanswered.doses,
    verdict: askAboutClots(verdict, usage.method, medicines, today),
  };
}

/** In place of the label, when the app can't tell. */
const UNCLEAR = 'Protection Unclear';

const LABELS = {
  PROTECTED: 'Protected',
  PROTECTION_AFFECTED: 'Protection Affected',
  NOT_PROTECTED: 'Not Protected',
  NONE: undefined,
} as const;

/** Converts a verdict for the status ring and the card below it. */
export function toProtectionStatus(verdict: Verdict, method: MethodKey): ProtectionStatus {
  const { protection, headline, note, advice, isPending, isUnclear, asksUsage, icon } = verdict;
  const { effect } = METHODS[method];
  const isEachTime = RULES[method] === assessEachTime;
  const label = isUnclear ? UNCLEAR : LABELS[protection];
  const isWarning = icon === 'pill-warning';
  // Next to emergency advice, the percentage would be mistaken for the emergency pill's.
  const showsEffect = isEachTime ? !isPending : protection === 'PROTECTED' && !isWarning;
  return {
    status: {
      value: protection,
      label,
      protectionPercentMessage: showsEffect ? effect : undefined,
      // Methods without continuous protection show no label; "no method" does.
      hideLabel: protection === 'NONE' && method !== 'NONE',
    },
    upperStatus: headline,
    shortMessage: note,
    icon: icon ? { name: icon, type: 'image' } : undefined,
    border: isPending ? 'dashed' : undefined,
    message: {
      value: protection,
      label: label ?? (isEachTime ? 'Depends on each use' : 'Not known'),
      message: inLines(advice),
    },
    question: asksUsage ? 'USAGE' : undefined,
  };
}
