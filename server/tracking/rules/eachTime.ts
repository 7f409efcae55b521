/** Methods that protect only during use, and "no method". The status shows their effectiveness and the last log. */

import { TEST_AFTER_SEX } from '#/constants/pregnancyTest';
import { type Day, dayOf, type Hours, inWordsFrom } from '../../time/days';
import { EMERGENCY_DAYS, emergencyAdvice, emergencyDay, PROVIDER } from './emergency';
import { ACTIVITIES, type MethodKey } from './methods';
import {
  type Assessment,
  type DayMark,
  type MethodDay,
  steps,
  type Usage,
  type Verdict,
} from './usage';

type Texts = { headline: string; advice: string[] };

const WHILE_USED = 'Protects when used';
const IN_PART = 'Protects only in part';

const TEXTS: Partial<Record<MethodKey, Texts>> = {
  CONDOMS: {
    headline: WHILE_USED,
    advice: [
      `Use a new condom each time, from start to finish. Condoms are the one method that also protects you from infections. If one breaks or slips, ask ${PROVIDER} about emergency contraception within 5 days.`,
    ],
  },
  DIAPHRAGM: {
    headline: WHILE_USED,
    advice: [
      'Put it in before sex, with spermicide, and leave it in for at least 6 hours afterwards, but no longer than a day. A doctor can check the fit, above all after a birth or when your weight has changed a lot.',
    ],
  },
  WITHDRAWAL: {
    headline: IN_PART,
    advice: [
      'About 1 in 5 women who rely on withdrawal become pregnant within a year. A condom adds a lot of safety, and a doctor or pharmacist can tell you about methods that protect better.',
    ],
  },
  RHYTHM_METHOD: {
    headline: IN_PART,
    advice: [
      "Counting days alone is not reliable: about 1 in 4 women become pregnant within a year. The fertile days in this app are estimates and not made for birth control. A doctor can teach you to read your body's signs, or tell you about methods that protect better.",
    ],
  },
};

const NO_METHOD: Texts = {
  headline: 'Find your method',
  advice: ['A doctor or pharmacist can help you find the one that fits your life.'],
};

const PROTECTED_SEX = ['ACTIVITY_LOG_CONDOM_USED', 'ACTIVITY_LOG_DIAPHRAGM_USED'];

function adviseEachTime(usage: Usage, today: Day): Omit<Verdict, 'protection'> {
  const sexOn = emergencyDay(usage, today);
  if (sexOn !== undefined) {
    return {
      headline: 'You can still act',
      note: `Ask ${PROVIDER} today`,
      advice: steps(emergencyAdvice(sexOn, today, usage), TEST_AFTER_SEX),
      isPending: true,
    };
  }
  const last = usage.logs.at(-1);
  const isOver =
    last?.value === 'ACTIVITY_LOG_UNPROTECTED_SEX' ||
    (last?.value === 'ACTIVITY_LOG_PLAN_B' && today - dayOf(last.at) > EMERGENCY_DAYS);
  return {
    ...(TEXTS[usage.method] ?? NO_METHOD),
    // Once there is nothing left to do about it, the ring doesn't hold it up to her.
    note:
      last && !isOver
        ? `${ACTIVITIES[last.value][0]}: ${inWordsFrom(today, dayOf(last.at))}`
        : undefined,
  };
}

export function assessEachTime(usage: Usage, now: Hours): Assessment {
  const byDay = new Map<Day, DayMark>();
  for (const { at, value } of usage.logs) {
    if (PROTECTED_SEX.includes(value)) byDay.set(dayOf(at), 'TAKEN');
    if (value === 'ACTIVITY_LOG_UNPROTECTED_SEX') byDay.set(dayOf(at), 'MISSED');
  }
  return {
    days: [...byDay].map(([day, mark]): MethodDay => ({ day, mark, protection: 'NONE' })),
    verdict: { ...adviseEachTime(usage, dayOf(now)), protection: 'NONE' },
  };
}
