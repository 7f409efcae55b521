/**
 * Random histories: she joins in the middle of a pack, and corrects its start a day later. She forgets her
 * method now and then, and from some day on does exactly what the status ring says.
 */

import type { Hours } from '../../time/days';
import { at, logged, MONDAY, usageOf } from './fixtures';
import { type ActivityCode, METHODS, type MethodKey, PATTERNS, type Pattern } from './methods';
import { assessProtection } from './protection';
import { hasCheckIn } from './unanswered';
import type { MethodLog } from './usage';

const PACK_DAYS = 28;
const UNTIDY_DAYS = 90;
const TIDY_DAYS = 40;
const SEEDS = [1, 2, 3, 4];
/** Before, soon after and long after her usual time. */
const LOOKS_AT: Hours[] = [5, 8.5, 20];

/** A linear congruential generator. */
function randomFrom(seed: number) {
  let state = seed;
  return () => {
    state = (state * 1_664_525 + 1_013_904_223) % 2 ** 32;
    return state / 2 ** 32;
  };
}

type Habit = {
  on: ActivityCode;
  off?: ActivityCode;
  /** The headlines that ask for a dose now, for the first of a new pack, and for a removal. */
  asks: RegExp;
  asksNewPack?: RegExp;
  asksRemoval?: RegExp;
  /** In days: how long one works at most, the longest time without that any guidance accepts, and the soonest return. */
  lasts: number;
  longestGap: number;
  backAfter: number;
  months?: number;
  pattern?: Pattern;
};

const PILL = 'ACTIVITY_LOG_PILL_TAKEN';
const HABITS: [MethodKey, Habit][] = [
  [
    'THE_PILL',
    {
      on: PILL,
      asks: /^Take (your|yesterday's) pill/,
      asksNewPack: /^Start |^Still on/,
      lasts: 1,
      longestGap: 9.2,
      backAfter: 5.9,
    },
  ],
  [
    'THE_PILL',
    {
      on: PILL,
      asks: /^Take (your|yesterday's) pill|^Pill or break/,
      asksNewPack: /^Start |^Still on/,
      lasts: 1,
      longestGap: 9.2,
      backAfter: 5.9,
      pattern: PATTERNS.DAYS_21,
    },
  ],
  [
    'MINI_PILL',
    {
      on: PILL,
      asks: /^Take (your|yesterday's) pill|^Still on/,
      lasts: 1,
      longestGap: 1,
      backAfter: 1,
    },
  ],
  [
    'THE_PATCH',
    {
      on: 'ACTIVITY_LOG_PATCH_APPLIED',
      off: 'ACTIVITY_LOG_PATCH_OFF',
      asks: /^Put on|^New patch/,
      asksRemoval: /^Take it off/,
      lasts: 9,
      longestGap: 9,
      backAfter: 6.9,
    },
  ],
  [
    'THE_PATCH',
    {
      on: 'ACTIVITY_LOG_PATCH_APPLIED',
      off: 'ACTIVITY_LOG_PATCH_OFF',
      asks: /^Put on|^New patch/,
      lasts: 9,
      longestGap: 9,
      backAfter: 6.9,
      pattern: PATTERNS.WEEK_ONCE_BREAK_0,
    },
  ],
  [
    'THE_RING',
    {
      on: 'ACTIVITY_LOG_RING_INSERTED',
      off: 'ACTIVITY_LOG_RING_REMOVED',
      asks: /^Put (in|your)|^New ring/,
      asksRemoval: /^Take it out|^Is your ring out/,
      lasts: 35,
      longestGap: 9,
      backAfter: 6.9,
    },
  ],
  [
    'INJECTION',
    {
      on: 'ACTIVITY_LOG_NEW_INJECTION',
      asks: /^(Next|Book your) injection/,
      months: 1,
      lasts: 36,
      longestGap: 0,
      backAfter: 6,
    },
  ],
  [
    'IMPLANT',
    {
      on: 'ACTIVITY_LOG_NEW_IMPLANT',
      asks: /^Replace implant|^Book/,
      months: 1,
      lasts: 31,
      longestGap: 0,
      backAfter: 6,
    },
  ],
];

const RANKS = ['NONE', 'NOT_PROTECTED', 'PROTECTION_AFFECTED', 'PROTECTED'];

/** What went wrong in one history. */
function faultsIn(method: MethodKey, habit: Habit, seed: number) {
  const random = randomFrom(seed);
  const [place, wrongPlace] = [random(), random()].map((part) => Math.floor(part * PACK_DAYS));
  // In one of four histories she took nothing between the start and the set-up, and answers no check-in.
  const isAnswered = seed % 4 === 0 && hasCheckIn(method) ? () => false : undefined;
  const { months, pattern = METHODS[method].pattern } = habit;
  const settings = { start: MONDAY - (wrongPlace ?? 0), months, pattern, isAnswered };
  const asSetUp = usageOf(method, settings);
  const corrected = usageOf(method, {
    ...settings,
    later: { at: at(1, 0), start: MONDAY - (place ?? 0) },
  });
  const logs: MethodLog[] = [];
  const doses: Hours[] = isAnswered ? [at(-(place ?? 0))] : [];
  const faults: string[] = [];
  const look = (now: Hours) =>
    assessProtection({ ...(now < at(1, 0) ? asSetUp : corrected), logs }, [], now).verdict;
  let forgetsUntil = 0;
  let best = 0;

  function obey(now: Hours, { headline }: ReturnType<typeof look>) {
    const isNewPack = habit.asksNewPack?.test(headline) ?? false;
    if (isNewPack || habit.asks.test(headline)) {
      doses.push(now);
      logs.push(logged(now, habit.on, { isNewPack }));
    } else if (habit.off && habit.asksRemoval?.test(headline)) {
      logs.push(logged(now, habit.off));
    } else {
      return false;
    }
    return true;
  }

  for (let day = 0; day < UNTIDY_DAYS + TIDY_DAYS; day++) {
    const isTidy = day >= UNTIDY_DAYS;
    if (random() < 0.12) forgetsUntil = day + 1 + Math.floor(12 * random() ** 2);
    for (const hour of LOOKS_AT) {
      const now = at(day, hour);
      const changedAt = doses.at(-1) ?? 0;
      // It comes off by itself. On the day of a change, a removal means the one before.
      if (!isTidy && habit.off && random() < 0.02 && changedAt < at(day, 0)) {
        logs.push(logged(now, habit.off));
      }
      let verdict = look(now);
      const report = (fault: string) =>
        faults.push(`seed ${seed}, day ${day}, ${hour} h, "${verdict.headline}": ${fault}`);

      // After missed pills the ring asks for two: the last missed one and today's.
      for (let dose = 1; isTidy || day >= forgetsUntil; dose++) {
        const { headline } = verdict;
        if (!obey(now + dose / 60, verdict)) break;
        verdict = look(now + dose / 60);
        const asksAgain = verdict.headline === headline;
        if (asksAgain && (dose > 1 || headline !== 'Take your pill now')) {
          report('asks again for what she has just done');
          break;
        }
      }

      const isAfterGap = doses.some((dose, index) => {
        const next = doses[index + 1] ?? Number.POSITIVE_INFINITY;
        const off = logs.find(({ value, at: time }) => value === habit.off && time > dose)?.at;
        const end = Math.min(dose + habit.lasts * 24, off ?? Number.POSITIVE_INFINITY);
        const tooLate = end + habit.longestGap * 24;
        return next > tooLate && now > tooLate && now < next + habit.backAfter * 24;
      });
      if (isAfterGap && verdict.protection === 'PROTECTED')
        report('protected after too long a gap');
      if (!isTidy) continue;
      const rank = RANKS.indexOf(verdict.protection);
      if (rank < best) report('she did what it said, and lost protection');
      best = Math.max(best, rank);
    }
  }
  if (RANKS[best] !== 'PROTECTED') faults.push(`seed ${seed}: never protected again`);
  return faults;
}

test.each(
  HABITS.map(
    ([method, habit]) => [method, habit.pattern ? 'non-stop' : 'as usual', habit] as const,
  ),
)('%s, %s: who follows the status stays protected', (method, _, habit) => {
  expect(SEEDS.flatMap((seed) => faultsIn(method, habit, seed))).toEqual([]);
});
