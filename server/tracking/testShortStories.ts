/**
 * Short stories for tests: hormones for some days, then days without, then both again, and the next dose. Each is
 * lived on stored records, and judged by the doses alone.
 */

import { dayText, type Hours, MS_PER_HOUR, midnight, toDay } from '../time/days';
import { instantOf } from '../time/zones';
import type { Records } from './records';
import { METHODS, type MethodKey, type PATTERNS } from './rules/methods';
import { DAY, type Dose, isJustified, type Taken } from './testDoses';
import { falsePromises } from './testPromises';
import { HABITS } from './testStory';
import { trackingOf } from './tracking';

type PatternKey = keyof typeof PATTERNS;
export type Setting = {
  method: Dose;
  pattern: PatternKey | undefined;
  /** What she does on the first day without hormones. */
  inGap?: PatternKey | 'NONE' | undefined;
};

const ZONE = 'Asia/Singapore';
const FIRST_DAY = toDay('2026-03-02') ?? 0;
const ON = [1, 3, 7, 8, 14, 19, 20, 21];
const OFF = Array.from({ length: 16 }, (_, days) => days);
/** When she takes each dose, and when she looks at the status. */
const MORNING: Hours = 8;
const EVENING: Hours = 20;

type Log = Records['logs'][number];
type Use = Records['uses'][number];

/** Plays all stories with that setting, or every nth, and returns where the app promises too much. */
export function playShortStories(
  { method, pattern, inGap }: Setting,
  { every = 1, from = 0 } = {},
) {
  const found: string[] = [];
  let looks = 0;
  let count = 0;
  const { on, off, every: dueAfter } = HABITS[method];
  const instant = (at: Hours) => instantOf(midnight(FIRST_DAY) + at, ZONE);
  const iso = (at: Hours) => instant(at).toISOString();
  const dayAt = (day: number) => dayText(FIRST_DAY + day);

  const use = (at: Hours, chosen: MethodKey, usage = pattern, start?: number): Use => ({
    id: 1,
    accountId: 1,
    savedAt: iso(at),
    method: chosen,
    pattern: usage ?? null,
    startDate: start === undefined ? null : dayAt(start),
    dailyAt: METHODS[chosen].pattern ? iso(MORNING) : null,
    duration: null,
    isHormonal: true,
    zone: ZONE,
  });
  const log = (at: Hours, value: Log['value'], isNewPack: boolean): Log => ({
    id: 1,
    accountId: 1,
    value,
    contraceptiveMethodKey: method,
    activityAt: iso(at),
    zone: ZONE,
    updatedAt: iso(at),
    notedAt: null,
    isNewPack,
    isFirstDayPeriod: null,
    duration: 0,
    note: '',
    measures: [],
    isFromCheckIn: false,
  });

  type Life = { uses: Use[]; logs: Log[]; taken: Taken[]; packStart: number; name: string };

  function look({ uses, logs, taken, name }: Life, at: Hours) {
    looks += 1;
    const { method: current = method, pattern: usage } = uses.at(-1) ?? {};
    const answers = { contraceptiveMethodKey: current, selectedCalendarPattern: usage };
    const records = { answers, uses, logs, checkIns: [], enteredPeriods: [] };
    const tracking = trackingOf(records as Records, ZONE, instant(at));
    const isCovered = (moment: Hours) =>
      isJustified(taken, instantOf(moment, ZONE).getTime() / MS_PER_HOUR);
    for (const one of falsePromises(tracking, isCovered)) {
      found.push(`${name}, day ${Math.floor(at / DAY)}: ${one}`);
    }
  }

  /** Hormones on so many days. */
  function take(life: Life, day: number, days: number, isNewPack: boolean): Life {
    const logs = [...life.logs];
    const taken = [...life.taken];
    for (let place = 0; place < days; place += dueAfter) {
      const at = (day + place) * DAY + MORNING;
      logs.push(log(at, on, isNewPack && place === 0));
      taken.push({
        at: instant(at).getTime() / MS_PER_HOUR,
        dose: method,
        isNewPack: isNewPack && place === 0,
      });
    }
    const packStart = isNewPack ? day : life.packStart;
    return {
      ...life,
      logs,
      taken,
      packStart,
      name: `${life.name} ${isNewPack ? 'new ' : ''}${days} on`,
    };
  }

  /** She takes off what she wears, and changes what the setting says. */
  function stop(life: Life, day: number): Life {
    const at = day * DAY + MORNING;
    const uses = [...life.uses];
    const logs = [...life.logs];
    const taken = [...life.taken];
    if (off) {
      logs.push(log(at, off, false));
      taken.push({ at: instant(at).getTime() / MS_PER_HOUR, dose: method, isRemoval: true });
    }
    if (inGap === 'NONE') uses.push(use(at + 1, 'NONE', undefined));
    else if (inGap) uses.push(use(at + 1, method, inGap, life.packStart));
    return { ...life, uses, logs, taken };
  }

  /** After "None", she chooses her method again, with a new pack or the old one. */
  function resume(life: Life, day: number, isNewPack: boolean): Life {
    if (life.uses.at(-1)?.method === method) return life;
    const at = day * DAY + MORNING - 1;
    return {
      ...life,
      uses: [...life.uses, use(at, method, pattern, isNewPack ? day : life.packStart)],
    };
  }

  const start: Life = {
    uses: [use(MORNING - 1, method, pattern, 0)],
    logs: [],
    taken: [],
    packStart: 0,
    name: [method, pattern, inGap].filter(Boolean).join(' '),
  };
  for (const first of ON) {
    const once = take(start, 0, first, true);
    const stopped = stop(once, first);
    for (const gap of OFF) {
      const waited = gap > 0 ? stopped : once;
      const from2 = first + gap;
      if (gap > 0)
        look({ ...waited, name: `${waited.name}, ${gap} off` }, (from2 - 1) * DAY + EVENING);
      for (const isNew of [true, false]) {
        for (const second of ON) {
          count += 1;
          if (count % every !== from) continue;
          const before = { ...waited, name: `${waited.name}, ${gap} off,` };
          const twice = take(resume(before, from2, isNew), from2, second, isNew);
          const end = from2 + second;
          look(twice, (end - 1) * DAY + EVENING);
          const stoppedAgain = stop(twice, end);
          for (const rest of OFF) {
            const life = rest > 0 ? stoppedAgain : twice;
            const last = end + rest;
            if (rest > 0)
              look({ ...life, name: `${life.name}, ${rest} off` }, (last - 1) * DAY + EVENING);
            for (const isNext of [true, false]) {
              const name = `${life.name}, ${rest} off,`;
              look(
                take(resume({ ...life, name }, last, isNext), last, 1, isNext),
                last * DAY + EVENING,
              );
            }
          }
        }
      }
    }
  }
  return { found, looks };
}
