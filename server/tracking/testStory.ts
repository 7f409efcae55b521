/**
 * Stories for tests: she chooses methods, forgets doses, changes her mind, travels, and otherwise does what the status ring
 * says. They are lived on the stored records, as the app sends them.
 */

import { isPill } from '#/constants/methods';
import { range } from '#/utils/lists';
import { plansFor } from '../actionPlans/plansFor';
import { daysToAsk } from '../checkIn/gaps';
import { dueReminders } from '../notifications/dueReminders';
import {
  addMinutes,
  DAY,
  type Day,
  dayOf,
  dayText,
  type Hours,
  MINUTE,
  MS_PER_HOUR,
  midnight,
  toDay,
} from '../time/days';
import { clockTime, instantOf, localDayOf } from '../time/zones';
import type { Records } from './records';
import { EMERGENCY_AFTER, EMERGENCY_DAYS, emergencyStepIn } from './rules/emergency';
import { type ActivityCode, METHODS, type MethodKey, PATTERNS } from './rules/methods';
import { noticesFor } from './rules/notices';
import { hasCheckIn } from './rules/unanswered';
import { dayIn } from './rules/usage';
import { type Dose, isJustified, isJustifiedIf, type Taken, UNKNOWN_HOURS } from './testDoses';
import { falsePromises } from './testPromises';
import { logRecord, settingRecord } from './testRecords';
import { type Tracking, trackingOf } from './tracking';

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
  /^Take (your|yesterday's|today's) pill|^Taken today's pill|^Pill |^New pack|^Log your|^Still/;
export const HABITS: Record<Dose, Habit> = {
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
export const isDose = (method: MethodKey): method is Dose => Object.hasOwn(HABITS, method);

type Entry = {
  choose: MethodKey;
  pattern?: keyof typeof PATTERNS | undefined;
  /** How many days ago she says that she began; absent if she hasn't yet. */
  begunAgo?: number | undefined;
  /** She changes only the pattern of her method. */
  keepsStart?: boolean | undefined;
};
export type Choice = Entry & {
  at: Hours;
  /** Her doses since then: all, or only the first. She tells the check-in, or leaves it open. */
  since: 'all' | 'first' | 'firstUntold';
  /** She enters this first, although it isn't true, and puts it right within minutes. */
  insteadOf?: Entry | undefined;
};

export type Step =
  | Choice
  /** For so many days she looks at that time, and does what the ring says. */
  | { obeys: number; at: Hours }
  /** She takes and logs nothing. */
  | { forgets: number }
  /** She takes a dose each day, whatever the ring says: an extra pill, or packs without a break. */
  | { takes: number; asNewPack: boolean }
  | { removes: true }
  /** She takes two pills on one day. */
  | { doubles: true }
  /** She takes an emergency pill, and may not know which one it was. */
  | { emergencyPill: 'ulipristal' | 'other' | 'unknown' }
  | { fliesTo: string };

const HOME = 'Asia/Singapore';
export const ZONES = [HOME, 'Europe/London', 'America/New_York', 'Pacific/Auckland'];
const FIRST_DAY = toDay('2026-03-02') ?? 0;
/** Her usual time is 8:00. */
export const ON_TIME: Hours = 8.5;
export const LATE: Hours = 20;
const PACK_DAYS = 28;
/** However she began, doing what the status says for so long protects her. */
const DAYS_TO_RECOVER = 21;
const RANKS = ['NONE', 'NOT_PROTECTED', 'PROTECTION_AFFECTED', 'PROTECTED'];

const isOn = (value: ActivityCode) => Object.values(HABITS).some(({ on }) => on === value);

/** Where plans, notices and reminders contradict the status, or the doses of the last days. */
function contradictions(
  { method, methods, days, today, now, ...rest }: Tracking,
  isSafe: boolean,
  isTraveller: boolean,
) {
  const assessment = methods.at(-1)?.assessment;
  if (!method || !assessment) return [];
  const { advice, isPending } = assessment.verdict;
  const user = { isPeriodView: false, hasInterferingMedicine: false };
  const offers = { hasDoctors: true, hasProducts: true };
  const plans = plansFor({ method, assessment, days, today, ...user, ...offers });
  const questions = plans.map(({ questionnaire }) => questionnaire.map(({ question }) => question));
  const afterSex = plans.findIndex(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  const needsNothing = questions[afterSex]?.[0]?.startsWith('You need no emergency contraception:');
  const log = { at: now, now, method, assessment, days, sameDay: [] };
  const [notice] = noticesFor({ ...log, selected: ['ACTIVITY_LOG_UNPROTECTED_SEX'] });
  const isInPlan = questions.some((pages) => {
    const lines = pages.flatMap((page) => page.split('\n'));
    return advice.every((line) => lines.includes(line));
  });
  const reminders = dueReminders({ method, methods, days, today, now, ...rest });
  return [
    needsNothing && !isSafe && 'the plan rules out emergency contraception',
    // After a flight, the status may ask for a day longer.
    needsNothing &&
      !isTraveller &&
      ![undefined, EMERGENCY_AFTER.emergencyPill].includes(emergencyStepIn(advice)) &&
      'the status asks about emergency contraception',
    needsNothing &&
      !notice?.message.includes('need no emergency') &&
      'the log sheet asks about emergency contraception',
    isDose(method) && !isInPlan && `no plan says "${advice}"`,
    !isPending && reminders.some(([setting]) => setting === 'daily') && 'a reminder asks for more',
  ].filter(Boolean);
}

/** Lives through a story, and fails where the app is wrong. */
export function live(story: Step[]) {
  const records: Records = { answers: null, uses: [], logs: [], checkIns: [], enteredPeriods: [] };
  const taken: Taken[] = [];
  /** How to undo what her last choice changed about her doses. Once she has taken another dose, it counts. */
  const undoChoice: [Taken, Partial<Taken>][] = [];
  /** The start of each method, and when she last chose one. */
  const starts = new Map<MethodKey, Day>();
  let chosenOn = 0;
  let hasFlown = false;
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
    const own = { id: id(), value, contraceptiveMethodKey: method, activityAt, zone };
    records.logs.push(logRecord({ ...own, ...more }));
  }

  function dose(isRemoval = false, isNewPack = false) {
    if (!isDose(method)) return;
    const { on, off } = HABITS[method];
    if (isRemoval && !off) return;
    if (isNewPack || (method === 'THE_RING' && !isRemoval)) starts.set(method, dayOf(now));
    taken.push({ at: instant().getTime() / MS_PER_HOUR, dose: method, isRemoval, isNewPack });
    undoChoice.length = 0;
    log(isRemoval && off ? off : on, { isNewPack });
  }

  /** The check-in asks about days without a log, on which she has taken nothing. */
  function answerCheckIn() {
    for (const day of daysToAsk(look())) {
      const [firstDay, next] = [dayText(day), dayText(day + 1)];
      records.checkIns.push({ id: id(), accountId: 1, method, firstDay, day: next });
    }
  }

  const toInstant = (at: Hours, where = zone) => instantOf(at, where).getTime() / MS_PER_HOUR;
  const isCovered = (at = now) => isJustified(taken, toInstant(at));
  const mayBeCovered = (at: Hours, goesOn = false) =>
    goesOn && isDose(method)
      ? isTraveller || isJustifiedIf(taken, method, toInstant(now), toInstant(at))
      : // A past day ended where she was then.
        (isTraveller && at < now ? ZONES : [zone]).some((where) =>
          isJustified(taken, toInstant(at, where)),
        );

  function judge(step: string) {
    const tracking = look();
    const verdict = tracking.methods.at(-1)?.assessment.verdict;
    const { protection = 'NONE', headline = '', note, isPending } = verdict ?? {};
    const found = `${step}, ${dayText(dayOf(now))}, ${(now % 24).toFixed(1)} h, ${protection}, "${headline}", "${note}"`;
    const [wrong] = falsePromises(tracking, mayBeCovered);
    if (wrong) throw new Error(`${found}: ${wrong}`);
    return { protection, headline, isPending, found };
  }

  function obey() {
    if (!isDose(method)) return;
    const { asks, asksNewPack, asksRemoval } = HABITS[method];
    for (let dosesNow = 0; dosesNow < 3; dosesNow++) {
      const { headline, isPending, found } = judge('obeying');
      const isNewPack = asksNewPack?.test(headline) ?? false;
      // A pill that is due later today needs nothing yet.
      if (!isPending || ['Use condoms', 'Injection still works'].includes(headline)) return;
      now += 1 / 60;
      if (asksRemoval?.test(headline)) dose(true);
      else if (isNewPack || asks.test(headline)) dose(false, isNewPack);
      else throw new Error(`${found}: no dose answers this headline`);
    }
    const { isPending, found } = judge('obeying');
    if (isPending) throw new Error(`${found}: asks again for what she has just done`);
  }

  /** The last day on which she took a dose, or chose a method. */
  function usedUntil() {
    const { at = 0 } = taken.at(-1) ?? {};
    return Math.max(chosenOn, dayOf(clockTime(new Date(at * MS_PER_HOUR), zone)));
  }

  /** After a change and back to the same pack, she may give its start again. Otherwise it follows what she used before. */
  function startOf(chosen: MethodKey, day: Day) {
    const last = starts.get(chosen) ?? 0;
    const isBack =
      taken.at(-1)?.dose === chosen &&
      records.uses.at(-1)?.method !== chosen &&
      day - last < PACK_DAYS;
    return day >= usedUntil() ? day : isBack ? last : usedUntil();
  }

  /** Returns the start that she has entered. */
  function enter({ choose: chosen, pattern, begunAgo, keepsStart }: Entry) {
    now += 1 / 60;
    const last = records.uses.at(-1);
    const saved = keepsStart && last?.method === chosen && toDay(last.startDate);
    method = chosen;
    const begun = begunAgo === undefined ? undefined : startOf(method, dayOf(now) - begunAgo);
    const start = saved || begun;
    const dailyAt = instantOf(midnight(FIRST_DAY) + 8, HOME).toISOString();
    records.answers = { contraceptiveMethodKey: method, dailyAt };
    records.uses.push(
      settingRecord({
        id: id(),
        savedAt: instant().toISOString(),
        method,
        pattern: pattern ?? null,
        startDate: start === undefined ? null : dayText(start),
        dailyAt: METHODS[method].pattern ? dailyAt : null,
        zone,
      }),
    );
    return start;
  }

  function choose({ at, since, insteadOf, ...entry }: Choice) {
    now = Math.max(now, midnight(dayOf(now)) + at);
    const before = usedUntil();
    if (insteadOf) enter(insteadOf);
    const { method: last, startDate } = records.uses.at(-1) ?? {};
    const isPatternChange = entry.keepsStart && entry.choose === last && startDate;
    const start = enter(entry);
    if (isPatternChange) return;
    const today = dayOf(now);
    // What she changes on the same day may have been a mistake.
    for (const [one, own] of undoChoice.splice(0)) if (chosenOn === today) Object.assign(one, own);
    chosenOn = today;
    if (start !== undefined) starts.set(method, start);
    if (start === undefined || !isDose(method)) return;

    const { dose: lastDose = method } = taken.at(-1) ?? {};
    // She had named the wrong kind of pill.
    for (const one of taken) {
      if (!isPill(one.dose) || !isPill(method) || one.at < toInstant(midnight(start))) continue;
      undoChoice.push([one, { dose: one.dose }]);
      one.dose = method;
    }

    const { every, off } = HABITS[method];
    const { active, off: without } = PATTERNS[entry.pattern ?? 'DAYS_21'];
    const savedAt = now;
    // Exactly midnight would mean a day alone.
    const usualHour = clockTime(instantOf(midnight(FIRST_DAY) + 8, HOME), zone) % 24 || MINUTE;
    for (let day: Day = start < before ? before + 1 : start; day <= today; day++) {
      const place = (day - start) % (active + without);
      // She logs today's pill herself.
      if (every === 1 && day === today && day > start) break;
      // After a flight, only she knows at what time she began, and by which clock.
      const isFirstAway = hasFlown && day === start;
      now = Math.min(midnight(day) + (isFirstAway ? -UNKNOWN_HOURS : usualHour), savedAt);
      const isOn = place < active && place % every === 0;
      const isOff = off !== undefined && place === active;
      const isKept = since === 'all' || !hasCheckIn(method);
      if (day > start && !(isKept && (isOn || isOff))) continue;
      // On the day of a change, after the removal of the one before.
      const removal = taken.findLast((one) => one.isRemoval && one.dose === method);
      const at = Math.max(instant().getTime() / MS_PER_HOUR, removal?.at ?? 0);
      const isUntimed = day === today && off !== undefined;
      const mayLast = isFirstAway ? 3 * UNKNOWN_HOURS : isUntimed ? UNKNOWN_HOURS : 0;
      const one = { at, dose: method, isRemoval: isOff, isNewPack: place === 0, mayLast };
      taken.push(one);
      const isSameKind = last && isPill(last) && isPill(lastDose) && isPill(method);
      const own = isSameKind ? { dose: lastDose } : {};
      undoChoice.push([one, { ...own, isNewPack: false }]);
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
      hasFlown = true;
      zone = step.fliesTo;
      now = clockTime(before, zone) + 12;
    } else if ('removes' in step) {
      // Hours after a change, since a removal soon after it means the old one.
      now += 5;
      dose(true);
    } else if ('doubles' in step) {
      eachDay(1, ON_TIME, () => {
        if (isPill(method)) dose();
        judge(name);
        now += 10;
        if (isPill(method)) dose();
        judge(name);
      });
    } else if ('emergencyPill' in step) {
      const { emergencyPill } = step;
      now += 1 / 60;
      const isUlipristal = emergencyPill === 'unknown' ? null : emergencyPill === 'ulipristal';
      log('ACTIVITY_LOG_PLAN_B', { isUlipristal });
      judge(name);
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
      eachDay(step.obeys, step.at, () => {
        answerCheckIn();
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
  const isSafe = range(0, EMERGENCY_DAYS + 1).every((daysAgo) => isCovered(now - daysAgo * DAY));
  const found = contradictions(look(), isSafe, isTraveller);
  if (found.length > 0) throw new Error(`${dayText(dayOf(now))}: ${found.join(', ')}`);

  const assess = (changed: Partial<Records> = {}) =>
    trackingOf({ ...records, ...changed }, zone, instant()).methods.at(-1)?.assessment;
  const protection = assess()?.verdict.protection;
  const isAlarmed = protection === 'NOT_PROTECTED' && isCovered();
  const doses = records.logs.filter(
    (one) => isOn(one.value) && !one.isNewPack && one.contraceptiveMethodKey === method,
  );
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
  for (const [index, use] of protection === 'PROTECTED' || isCovered()
    ? []
    : records.uses.entries()) {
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
