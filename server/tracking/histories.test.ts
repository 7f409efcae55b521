/**
 * Random histories: she chooses methods, forgets doses, changes her mind, travels, and otherwise does what the
 * status ring says. A second opinion, which knows nothing but the doses that she took, judges the app's.
 */

import fc from 'fast-check';
import { isPill } from '#/constants/methods';
import { range } from '#/utils/lists';
import { plansFor } from '../actionPlans/plansFor';
import { daysToAsk } from '../checkIn/gaps';
import { dueReminders } from '../notifications/dueReminders';
import {
  addMinutes,
  type Day,
  dayOf,
  dayText,
  type Hours,
  MS_PER_HOUR,
  midnight,
  toDay,
} from '../time/days';
import { clockTime, instantOf, localDayOf } from '../time/zones';
import type { Records } from './records';
import { EMERGENCY_DAYS, emergencyStepIn } from './rules/emergency';
import { type ActivityCode, METHODS, type MethodKey, PATTERNS } from './rules/methods';
import { noticesFor } from './rules/notices';
import { hasCheckIn } from './rules/unanswered';
import { dayIn } from './rules/usage';
import { type Tracking, trackingOf } from './tracking';

type Dose = 'THE_PILL' | 'MINI_PILL' | 'THE_PATCH' | 'THE_RING' | 'INJECTION';

/** A dose that she took or put on, or a removal, at an instant in hours. */
type Taken = { at: Hours; dose: Dose; isRemoval?: boolean; isNewPack?: boolean };

const DAY: Hours = 24;

/**
 * How long a dose lasts, the longest time without one that does no harm, the same for a planned break after a
 * pack, and how long a new start needs. Where US and UK guidance differ, the more generous one counts.
 */
const GUIDANCE: Record<Dose, Record<'lasts' | 'gap' | 'pause' | 'builds', Hours>> = {
  THE_PILL: { lasts: DAY, gap: 2 * DAY, pause: 9 * DAY, builds: 5.5 * DAY },
  MINI_PILL: { lasts: DAY, gap: 3, pause: 3, builds: 2 * DAY - 1 },
  THE_PATCH: { lasts: 7 * DAY, gap: 2 * DAY, pause: 9 * DAY, builds: 7 * DAY },
  THE_RING: { lasts: 28 * DAY, gap: 2 * DAY, pause: 9 * DAY, builds: 7 * DAY },
  INJECTION: { lasts: 15 * 7 * DAY, gap: DAY, pause: DAY, builds: 6 * DAY },
};
/** A dose may have been taken a little early, and a pack a day short. */
const LEEWAY: Hours = 4;
const PACK: Hours = 19.5 * DAY;
/** The shortest break between two packs. */
const BREAK: Hours = 3.5 * DAY;

/** Whether the doses taken so far protect at a moment. */
function isJustified(taken: Taken[], now: Hours): boolean {
  /** Until when each method's last dose works, and until when the protection lasts. */
  const ends = new Map<Dose, Hours>();
  const limits = new Map<Dose, Hours>();
  const latest = (times: Map<Dose, Hours>) => Math.max(...times.values());
  let [protectedFrom, packSince] = [Infinity, Infinity];
  for (const { at, dose, isRemoval, isNewPack } of taken.toSorted((a, b) => a.at - b.at)) {
    if (at > now) break;
    const { lasts, gap, pause, builds } = GUIDANCE[dose];
    if (!isRemoval) {
      const end = latest(ends);
      protectedFrom = Math.min(at > latest(limits) ? Infinity : protectedFrom, at + builds);
      if (packSince === Infinity || (isNewPack && at - end > BREAK)) packSince = at;
    }
    const end = isRemoval ? Math.min(ends.get(dose) ?? at, at) : at + lasts;
    const isPackComplete = protectedFrom <= end && end - packSince > PACK;
    ends.set(dose, end);
    limits.set(dose, end + (isPackComplete ? pause : gap) + LEEWAY);
  }
  return protectedFrom <= now && now <= latest(limits);
}

type Habit = {
  on: ActivityCode;
  off?: ActivityCode;
  /** After how many days the next one is due. */
  every: number;
  /** The headlines that ask for a dose now, for the first of a new pack, and for a removal. */
  asks: RegExp;
  asksNewPack?: RegExp;
  asksRemoval?: RegExp;
  patterns: (keyof typeof PATTERNS | undefined)[];
};

const TAKE_PILL =
  /^Take (your|yesterday's|today's) pill|^Taken today's pill|^Pill |^Log your|^Still/;
const HABITS: Record<Dose, Habit> = {
  THE_PILL: {
    on: 'ACTIVITY_LOG_PILL_TAKEN',
    every: 1,
    asks: TAKE_PILL,
    asksNewPack: /^Start |^Still on|^New pack today/,
    patterns: ['DAYS_21_BREAK_7', 'DAYS_28_PLACEBO_7', 'DAYS_28', 'DAYS_21'],
  },
  MINI_PILL: { on: 'ACTIVITY_LOG_PILL_TAKEN', every: 1, asks: TAKE_PILL, patterns: [undefined] },
  THE_PATCH: {
    on: 'ACTIVITY_LOG_PATCH_APPLIED',
    off: 'ACTIVITY_LOG_PATCH_OFF',
    every: 7,
    asks: /^Put on|^New patch|^Log your/,
    asksRemoval: /^Take it off/,
    patterns: ['WEEK_ONCE_BREAK_1', 'WEEK_ONCE_BREAK_0'],
  },
  THE_RING: {
    on: 'ACTIVITY_LOG_RING_INSERTED',
    off: 'ACTIVITY_LOG_RING_REMOVED',
    every: 21,
    asks: /^Put (in|your)|^New ring|^Log your/,
    asksRemoval: /^Take it out|^Is your ring out/,
    patterns: ['WEEK_3_BREAK_1', 'WEEK_3_BREAK_0'],
  },
  INJECTION: {
    on: 'ACTIVITY_LOG_NEW_INJECTION',
    every: 91,
    asks: /^(Next|Book your) injection|^Log your/,
    patterns: [undefined],
  },
};
const isDose = (method: MethodKey): method is Dose => Object.hasOwn(HABITS, method);

type Entry = {
  choose: MethodKey;
  pattern?: keyof typeof PATTERNS | undefined;
  /** How many days ago she says that she began; absent if she hasn't yet. */
  begunAgo?: number | undefined;
};
type Choice = Entry & {
  at: Hours;
  /** Her doses since then: all, or only the first. She tells the check-in, or leaves it open. */
  since: 'all' | 'first' | 'firstUntold';
  /** She enters this first, although it isn't true, and puts it right within minutes. */
  insteadOf?: Entry | undefined;
};

type Step =
  | Choice
  /** For so many days she looks at that time, and does what the ring says. */
  | { obeys: number; at: Hours }
  /** She takes and logs nothing. */
  | { forgets: number }
  /** She takes a dose each day, whatever the ring says: an extra pill, or packs without a break. */
  | { takes: number; asNewPack: boolean }
  | { removes: true }
  | { fliesTo: string };

const HOME = 'Asia/Singapore';
const ZONES = [HOME, 'Europe/London', 'America/New_York', 'Pacific/Auckland'];
const FIRST_DAY = toDay('2026-03-02') ?? 0;
/** Her usual time is 8:00. */
const ON_TIME: Hours = 8.5;
const LATE: Hours = 20;
/** However she began, doing what the status says for so long protects her. */
const DAYS_TO_RECOVER = 21;
const RANKS = ['NONE', 'NOT_PROTECTED', 'PROTECTION_AFFECTED', 'PROTECTED'];

const isOn = (value: ActivityCode) => Object.values(HABITS).some(({ on }) => on === value);

/** Where plans, notices and reminders contradict the status, or the doses of the last days. */
function contradictions({ method, methods, days, today, now, ...rest }: Tracking, isSafe: boolean) {
  const assessment = methods.at(-1)?.assessment;
  if (!method || !assessment) return [];
  const { advice, isPending } = assessment.verdict;
  const user = { isPeriodView: false, hasInterferingMedicine: false };
  const offers = { hasDoctors: true, hasProducts: true };
  const plans = plansFor({ method, assessment, days, today, ...user, ...offers });
  const questions = plans.map(({ questionnaire }) => questionnaire.map(({ question }) => question));
  const afterSex = plans.findIndex(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  const needsNothing = questions[afterSex]?.[0]?.startsWith('You need no emergency contraception:');
  const log = { at: now, now, method, assessment, sameDay: [] };
  const [notice] = noticesFor({ ...log, selected: ['ACTIVITY_LOG_UNPROTECTED_SEX'] });
  const isInPlan = questions.some((pages) => {
    const lines = pages.flatMap((page) => page.split('\n'));
    return advice.every((line) => lines.includes(line));
  });
  const reminders = dueReminders({ method, methods, days, today, now, ...rest });
  return [
    needsNothing && !isSafe && 'the plan rules out emergency contraception',
    needsNothing && emergencyStepIn(advice) && 'the status asks about emergency contraception',
    needsNothing &&
      method === 'NONE' &&
      !notice?.message.includes('need no emergency') &&
      'the log sheet asks about emergency contraception',
    isDose(method) && !isInPlan && `no plan says "${advice}"`,
    !isPending && reminders.some(([setting]) => setting === 'daily') && 'a reminder asks for more',
  ].filter(Boolean);
}

/** Lives through a story, and fails where the app is wrong. */
function live(story: Step[]) {
  const records: Records = { answers: null, uses: [], logs: [], checkIns: [], enteredPeriods: [] };
  const taken: Taken[] = [];
  /** The start of each method, and when she last chose one. */
  const starts = new Map<MethodKey, Day>();
  let chosenOn = 0;
  /** Her pill may be due at any hour. */
  const isTraveller = story.some((step) => 'fliesTo' in step);
  let method: MethodKey = 'NONE';
  let zone = HOME;
  let now: Hours = midnight(FIRST_DAY);
  const instant = () => instantOf(now, zone);
  const look = () => trackingOf(records, zone, instant());
  const id = () => records.uses.length + records.logs.length + records.checkIns.length + 1;

  function log(value: ActivityCode, more: Partial<Records['logs'][number]> = {}) {
    const activityAt = instant().toISOString();
    records.logs.push({
      id: id(),
      accountId: 1,
      value,
      contraceptiveMethodKey: method,
      activityAt,
      zone,
      updatedAt: activityAt,
      notedAt: null,
      isNewPack: false,
      isFirstDayPeriod: null,
      duration: 0,
      note: '',
      measures: [],
      isFromCheckIn: false,
      ...more,
    });
  }

  function dose(isRemoval = false, isNewPack = false) {
    if (!isDose(method)) return;
    const { on, off } = HABITS[method];
    if (isRemoval && !off) return;
    taken.push({ at: instant().getTime() / MS_PER_HOUR, dose: method, isRemoval, isNewPack });
    log(isRemoval && off ? off : on, { isNewPack });
  }

  /** The check-in asks about days without a log, on which she has taken nothing. */
  function answerCheckIn() {
    for (const day of daysToAsk(look())) {
      const [firstDay, next] = [dayText(day), dayText(day + 1)];
      records.checkIns.push({ id: id(), accountId: 1, method, firstDay, day: next });
    }
  }

  const isCovered = (hoursAgo = 0) =>
    isJustified(taken, instant().getTime() / MS_PER_HOUR - hoursAgo);

  function judge(step: string) {
    const tracking = look();
    const verdict = tracking.methods.at(-1)?.assessment.verdict;
    const { protection = 'NONE', headline = '', note, isPending, advice } = verdict ?? {};
    const found = `${step}, ${dayText(dayOf(now))}, ${(now % 24).toFixed(1)} h, ${protection}, "${headline}", "${note}"`;
    if (protection === 'PROTECTED' && !isCovered()) {
      throw new Error(`${found}: not by her doses. ${advice}`);
    }
    return { protection, headline, isPending, found };
  }

  function obey() {
    if (!isDose(method)) return;
    const { asks, asksNewPack, asksRemoval } = HABITS[method];
    for (let dosesNow = 0; dosesNow < 3; dosesNow++) {
      const { headline, isPending } = judge('obeying');
      const isNewPack = asksNewPack?.test(headline) ?? false;
      if (!isPending) return;
      now += 1 / 60;
      if (asksRemoval?.test(headline)) dose(true);
      else if (isNewPack || asks.test(headline)) dose(false, isNewPack);
      else return;
    }
    const { isPending, found } = judge('obeying');
    if (isPending) throw new Error(`${found}: asks again for what she has just done`);
  }

  /** The last day on which she took a dose, or chose a method. */
  function usedUntil() {
    const { at = 0 } = taken.at(-1) ?? {};
    return Math.max(chosenOn, dayOf(clockTime(new Date(at * MS_PER_HOUR), zone)));
  }

  /** After a change and back, she may give the same start again. Otherwise it follows what she used before. */
  function startOf(chosen: MethodKey, day: Day) {
    const isBack = taken.at(-1)?.dose === chosen && records.uses.at(-1)?.method !== chosen;
    return day < usedUntil() ? (isBack && starts.get(chosen)) || usedUntil() : day;
  }

  /** Returns the start that she has entered. */
  function enter({ choose: chosen, pattern, begunAgo }: Entry) {
    now += 1 / 60;
    method = chosen;
    const start = begunAgo === undefined ? undefined : startOf(method, dayOf(now) - begunAgo);
    const dailyAt = instantOf(midnight(FIRST_DAY) + 8, HOME).toISOString();
    records.answers = { contraceptiveMethodKey: method, dailyAt };
    records.uses.push({
      id: id(),
      accountId: 1,
      savedAt: instant().toISOString(),
      method,
      pattern: pattern ?? null,
      startDate: start === undefined ? null : dayText(start),
      dailyAt: METHODS[method].pattern ? dailyAt : null,
      duration: method === 'INJECTION' ? 3 : null,
      isHormonal: true,
      zone,
    });
    return start;
  }

  function choose({ at, since, insteadOf, ...entry }: Choice) {
    now = Math.max(now, midnight(dayOf(now)) + at);
    const before = usedUntil();
    if (insteadOf) enter(insteadOf);
    const start = enter(entry);
    const today = dayOf(now);
    chosenOn = today;
    if (start !== undefined) starts.set(method, start);
    if (start === undefined || !isDose(method)) return;

    // She had named the wrong kind of pill.
    const startAt = instantOf(midnight(start), zone).getTime() / MS_PER_HOUR;
    for (const one of taken) {
      if (isPill(one.dose) && isPill(method) && one.at >= startAt) one.dose = method;
    }

    const { every, off } = HABITS[method];
    const { active, off: without } = PATTERNS[entry.pattern ?? 'DAYS_21'];
    const savedAt = now;
    for (let day: Day = start < before ? before + 1 : start; day <= today; day++) {
      const place = (day - start) % (active + without);
      // She logs today's pill herself.
      if (every === 1 && day === today && day > start) break;
      now = Math.min(midnight(day) + 8, savedAt);
      const isOn = place < active && place % every === 0;
      const isOff = off !== undefined && place === active;
      const isKept = since === 'all' || !hasCheckIn(method);
      if (day > start && !(isKept && (isOn || isOff))) continue;
      const at = instant().getTime() / MS_PER_HOUR;
      taken.push({ at, dose: method, isRemoval: isOff, isNewPack: place === 0 });
      if (day > start && every < 21) {
        const updatedAt = instantOf(savedAt, zone).toISOString();
        log(isOff && off ? off : HABITS[method].on, { updatedAt });
      }
    }
    now = savedAt;
    if (since !== 'firstUntold') answerCheckIn();
  }

  function eachDay(days: number, at: Hours, act: (isFirst: boolean) => void) {
    const from = dayOf(now);
    for (let day = from; day < from + days; day++) {
      if (midnight(day) + at <= now) continue;
      now = midnight(day) + at;
      act(day === from);
    }
    now = midnight(from + days);
  }

  for (const step of story) {
    const name = JSON.stringify(step);
    if ('choose' in step) {
      choose(step);
    } else if ('fliesTo' in step) {
      const before = instant();
      zone = step.fliesTo;
      now = clockTime(before, zone) + 12;
    } else if ('removes' in step) {
      now += 1;
      dose(true);
    } else if ('forgets' in step) {
      eachDay(step.forgets, LATE, () => judge(name));
    } else if ('takes' in step) {
      eachDay(step.takes, ON_TIME, (isFirst) => {
        if (isPill(method)) dose(false, isFirst && step.asNewPack);
        else if (isFirst) dose(false, true);
        judge(name);
      });
    } else {
      let best = 0;
      const isInTime = step.at === ON_TIME && !isTraveller && isDose(method);
      answerCheckIn();
      eachDay(step.obeys, step.at, () => {
        const { protection: before } = judge(name);
        obey();
        const { protection: after, found } = judge(name);
        const rank = RANKS.indexOf(after);
        const hasLost = rank < best || (before === 'PROTECTED' && after === 'NOT_PROTECTED');
        if (hasLost && isInTime) {
          throw new Error(`${found}: she did what it said, and lost protection`);
        }
        best = Math.max(best, rank);
      });
      if (step.obeys >= DAYS_TO_RECOVER && isInTime && RANKS[best] !== 'PROTECTED') {
        throw new Error(`${name}: she did what it said, and was never protected`);
      }
    }
  }

  now += 1 / 60;
  const isSafe = range(0, EMERGENCY_DAYS + 1).every((daysAgo) => isCovered(daysAgo * DAY));
  const found = contradictions(look(), isSafe);
  if (found.length > 0) throw new Error(`${dayText(dayOf(now))}: ${found.join(', ')}`);

  const assess = (changed: Partial<Records> = {}) =>
    trackingOf({ ...records, ...changed }, zone, instant()).methods.at(-1)?.assessment;
  const protection = assess()?.verdict.protection;
  const isAlarmed = protection === 'NOT_PROTECTED' && isCovered();
  const doses = records.logs.filter(({ value, isNewPack }) => isOn(value) && !isNewPack);
  for (const one of isAlarmed ? doses.slice(-12) : []) {
    const without = assess({ logs: records.logs.filter((log) => log !== one) });
    const mark = dayIn(without, localDayOf(one.activityAt, zone))?.mark;
    const wasDue = mark === 'MISSED' || mark === 'DUE' || mark === 'PACK_LATE';
    if (without?.verdict.protection === 'PROTECTED' && wasDue) {
      throw new Error(`${dayText(dayOf(now))}: "Protected" until she logs ${one.activityAt}`);
    }
  }

  const wrongMethods = (['NONE', 'INJECTION', 'THE_PATCH'] as const).filter(
    (wrong) => !records.uses.some(({ method: own }) => own === wrong),
  );
  for (const [index, use] of protection === 'PROTECTED' ? [] : records.uses.entries()) {
    for (const wrong of wrongMethods) {
      const savedAt = (seconds: number) => addMinutes(new Date(use.savedAt), seconds / 60);
      const startDate = wrong === 'NONE' ? null : dayText(localDayOf(use.savedAt, zone));
      const mistake = { ...use, method: wrong, pattern: null, startDate };
      const uses = records.uses.toSpliced(
        index + 1,
        0,
        { ...mistake, savedAt: savedAt(10).toISOString() },
        { ...use, savedAt: savedAt(20).toISOString() },
      );
      if (assess({ uses })?.verdict.protection === 'PROTECTED') {
        const when = `${dayText(dayOf(now))}, after ${use.savedAt}`;
        throw new Error(`${when}: "Protected" only after choosing ${wrong} by mistake`);
      }
    }
  }
  return protection;
}

const chooses = (method: MethodKey, more: Partial<Choice> = {}): Choice => ({
  choose: method,
  at: 7,
  since: 'all',
  ...more,
});
const INJECTION = { choose: 'INJECTION', begunAgo: 0 } as const;
const IN_TIME = { at: ON_TIME };

test.each<[string, Step[], string]>([
  [
    'an injection entered by mistake, and the pill at once',
    [chooses('THE_PILL', { begunAgo: 0, insteadOf: INJECTION }), { forgets: 8 }],
    'NOT_PROTECTED',
  ],
  [
    'the same, put right later',
    [
      chooses('INJECTION', { begunAgo: 0 }),
      { forgets: 9 },
      chooses('THE_PILL', { begunAgo: 0 }),
      { forgets: 9 },
      chooses('THE_PILL', { begunAgo: 0, insteadOf: INJECTION }),
    ],
    'NOT_PROTECTED',
  ],
  [
    'an injection, then the pill, then the patch',
    [
      chooses('INJECTION', { begunAgo: 20 }),
      { forgets: 9 },
      chooses('THE_PILL', { begunAgo: 0 }),
      { forgets: 9 },
      chooses('THE_PATCH', { begunAgo: 0 }),
    ],
    'PROTECTED',
  ],
  [
    'a pill missed, a day without a method, and the pill again',
    [
      chooses('THE_PILL', { begunAgo: 9 }),
      { obeys: 4, ...IN_TIME },
      { forgets: 1 },
      chooses('NONE'),
      { forgets: 1 },
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 1, ...IN_TIME },
    ],
    'NOT_PROTECTED',
  ],
  [
    'no pill missed, a day without a method, and the pill again',
    [
      chooses('THE_PILL', { begunAgo: 9 }),
      { obeys: 4, ...IN_TIME },
      chooses('NONE'),
      { forgets: 1 },
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 1, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'the mini-pill, a day without a method, and the mini-pill again',
    [
      chooses('MINI_PILL', { begunAgo: 9 }),
      { obeys: 4, ...IN_TIME },
      chooses('NONE'),
      { forgets: 1 },
      chooses('MINI_PILL', { begunAgo: 0 }),
      { obeys: 1, ...IN_TIME },
    ],
    'NOT_PROTECTED',
  ],
  [
    'two packs in a row, two pills missed in the second, and the usual break after it',
    [
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 21, ...IN_TIME },
      { takes: 8, asNewPack: true },
      { forgets: 2 },
      { obeys: 16, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'two packs with placebo pills, and four pills missed in the second',
    [
      chooses('THE_PILL', { begunAgo: 0, pattern: 'DAYS_28_PLACEBO_7' }),
      { obeys: 21, ...IN_TIME },
      { takes: 3, asNewPack: true },
      { forgets: 4 },
    ],
    'NOT_PROTECTED',
  ],
])('%s', (_, story, protection) => {
  expect(live(story)).toBe(protection);
});

const days = (max: number) => fc.integer({ min: 1, max });
const dose = fc.constantFrom<Dose>('THE_PILL', 'MINI_PILL', 'THE_PATCH', 'THE_RING', 'INJECTION');
const otherMethod = fc.constantFrom<MethodKey>('NONE', 'CONDOMS', 'IMPLANT', 'IUD');
const begunAgo = fc.option(fc.nat(20), { nil: undefined });
const entry = fc.oneof({ weight: 4, arbitrary: dose }, { weight: 1, arbitrary: otherMethod });
const choiceOf = (methods: fc.Arbitrary<MethodKey>) =>
  methods.chain((method) =>
    fc.record<Choice>({
      choose: fc.constant(method),
      at: fc.constantFrom(7, 12, 21),
      pattern: fc.constantFrom(...(isDose(method) ? HABITS[method].patterns : [undefined])),
      begunAgo: method === 'NONE' ? fc.constant(undefined) : begunAgo,
      since: fc.constantFrom('all', 'first', 'firstUntold'),
      insteadOf: fc.option(
        fc.record({ choose: entry.filter((wrong) => wrong !== method), begunAgo }),
        { nil: undefined, freq: 5 },
      ),
    }),
  );
const step: fc.Arbitrary<Step> = fc.oneof(
  { weight: 3, arbitrary: choiceOf(dose) },
  { weight: 2, arbitrary: choiceOf(fc.constant('NONE')) },
  { weight: 6, arbitrary: fc.record({ obeys: days(30), at: fc.constantFrom(ON_TIME, LATE) }) },
  { weight: 3, arbitrary: fc.record({ forgets: days(9) }) },
  { weight: 2, arbitrary: fc.record({ takes: days(9), asNewPack: fc.boolean() }) },
  { weight: 1, arbitrary: fc.constant({ removes: true }) },
  { weight: 1, arbitrary: fc.record({ fliesTo: fc.constantFrom(...ZONES) }) },
);

test('she is protected only by the doses that she took', () => {
  fc.assert(
    fc.property(fc.tuple(choiceOf(dose), fc.array(step, { maxLength: 6 })), ([first, steps]) => {
      live([first, ...steps]);
    }),
    { seed: Number(process.env.SEED ?? 1), numRuns: Number(process.env.RUNS ?? 100) },
  );
});
