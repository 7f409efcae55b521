import type { ProtectionStatus } from '#/store/entities/protectionStatuses/types';
import { assessEachTime } from './eachTime';
import { assessLasting } from './lasting';
import { type TakenMedicine, withMedicines } from './medicines';
import { METHODS, type MethodKey } from './methods';
import { assessPills } from './pills';
import { dayOf, type Hours } from './time';
import type { Assessment, MethodDay, Usage, Verdict } from './usage';
import { assessWorn } from './worn';

type Rule = (usage: Usage, now: Hours) => Assessment;

/** Whose rules hold for which method. */
const RULES: Record<MethodKey, Rule> = {
  THE_PILL: assessPills,
  MINI_PILL: assessPills,
  THE_PATCH: assessWorn,
  THE_RING: assessWorn,
  INJECTION: assessLasting,
  IMPLANT: assessLasting,
  IUD: assessLasting,
  CONDOMS: assessEachTime,
  DIAPHRAGM: assessEachTime,
  WITHDRAWAL: assessEachTime,
  RHYTHM_METHOD: assessEachTime,
  NONE: assessEachTime,
  PERIOD_TRACKER: assessEachTime,
};

/** How protected she is, now and on every day since she began with this method. */
export function assessProtection(usage: Usage, medicines: TakenMedicine[], now: Hours) {
  const assessment = RULES[usage.method](usage, now);
  const since = dayOf(usage.told[0].at);
  // Days before she told of her method are not judged: nobody knows what came before them.
  const days = assessment.days.map(
    (day): MethodDay =>
      day.day < since && day.protection !== 'PROTECTED' ? { ...day, protection: 'NONE' } : day,
  );
  return withMedicines(usage.method, { ...assessment, days }, medicines, now);
}

const LABELS = {
  PROTECTED: 'Protected',
  PROTECTION_AFFECTED: 'Protection Affected',
  NOT_PROTECTED: 'Not Protected',
  NONE: undefined,
} as const;

/** A verdict as the status ring and the card below it show it. */
export function toProtectionStatus(verdict: Verdict, method: MethodKey): ProtectionStatus {
  const { protection, headline, note, advice, isOpen, icon } = verdict;
  const { effect } = METHODS[method];
  const isEachTime = RULES[method] === assessEachTime;
  const label = LABELS[protection];
  return {
    status: {
      value: protection,
      label,
      protectionPercentMessage: isEachTime || protection === 'PROTECTED' ? effect : undefined,
      // Where no status is promised there is none to add either; only without a method there is.
      hideLabel: protection === 'NONE' && method !== 'NONE',
    },
    upperStatus: headline,
    shortMessage: note,
    icon: icon ? { name: icon, type: 'image' } : undefined,
    border: isOpen ? 'dashed' : undefined,
    message: {
      value: protection,
      label: label ?? (isEachTime ? 'Depends on each use' : 'Not known'),
      message: advice,
    },
  };
}
