/** Emergency contraception: how long after sex it works, and its effect on the regular method. */

import { dayOf, inWords } from '../../time/days';
import type { MethodKey } from './methods';
import { steps, type Usage, type Weakening } from './usage';

/** SPR 2024: emergency contraception works up to five days after sex. */
export const EMERGENCY_DAYS = 5;

/** Part of the advice from a lapse until protection is back, also once the late dose is logged. */
export const EMERGENCY = `Had sex without a condom in the last ${EMERGENCY_DAYS} days? Ask a pharmacist today about emergency contraception.`;

/** The variant for when only the time since the lapse matters. */
export const emergencySince = (lapse: string) =>
  `Had sex without a condom since ${lapse}? Ask a pharmacist today about emergency contraception.`;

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
        advice: steps(
          `Use condoms until ${inWords(until)}: you took an emergency pill on ${inWords(from)}.`,
          'Was it one with ulipristal? Ask a pharmacist when to go on with your hormones.',
          'Take a pregnancy test 3 weeks after it.',
        ),
      };
    });
}
