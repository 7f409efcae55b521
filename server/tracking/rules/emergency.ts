/** Emergency contraception: how long after sex it works, and its effect on the regular method. */

import { dayOf, inWords } from '../../time/days';
import type { MethodKey } from './methods';
import type { Usage, Weakening } from './usage';

/** SPR 2024: emergency contraception works up to five days after sex. */
export const EMERGENCY_DAYS = 5;

/** Appended to advice when the past days may have been unprotected. */
export const EMERGENCY = `If you had sex without a condom in the last ${EMERGENCY_DAYS} days, ask a pharmacist or doctor today about emergency contraception. The sooner, the better it works.`;

/** The variant for when only the time since the lapse matters. */
export const EMERGENCY_SINCE =
  'If you had sex without a condom since then, ask a pharmacist or doctor today about emergency contraception.';

/** SPR: days of condom use after an emergency pill. */
const CONDOM_DAYS: Partial<Record<MethodKey, number>> = {
  THE_PILL: 7,
  MINI_PILL: 2,
  THE_PATCH: 7,
  THE_RING: 7,
};

export function weakenedByEmergencyPill({ method, logs }: Usage): Weakening[] {
  const days = CONDOM_DAYS[method];
  if (!days) return [];
  return logs
    .filter(({ value }) => value === 'ACTIVITY_LOG_PLAN_B')
    .map(({ at }) => {
      const from = dayOf(at);
      const until = from + days;
      return {
        from,
        until,
        advice: `You took an emergency pill on ${inWords(from)}. Use condoms until ${inWords(until)}, and take a pregnancy test if your next period is more than a week late. Was it one with ulipristal? Then ask a pharmacist when to go on with your hormones.`,
      };
    });
}
