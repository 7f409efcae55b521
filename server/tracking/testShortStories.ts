/**
 * Short stories for tests: hormones for some days, a time without, both again, and the next dose. She logs all on its
 * day, looks at the app in the evening, and is never promised more than her doses give.
 */

import { DAY, dayOf, dayText, type Hours, MS_PER_HOUR, midnight, toDay } from '../time/days';
import { instantOf } from '../time/zones';
import type { Records } from './records';
import type { MethodKey, PATTERNS } from './rules/methods';
import { type Dose, isJustified, isJustifiedIf, type Taken } from './testDoses';
import { falsePromises } from './testPromises';
import { logRecord, settingRecord } from './testRecords';
import { HABITS } from './testStory';
import { trackingOf } from './tracking';

type PatternKey = keyof typeof PATTERNS;
export type Setting = {
  method: Dose;
  pattern?: PatternKey | undefined;
  /** What she changes on the first day without hormones. */
  inGap?: PatternKey | 'NONE' | undefined;
};

const ZONE = 'Asia/Singapore';
const FIRST_DAY = toDay('2026-03-02') ?? 0;
const MORNING: Hours = 8;
const EVENING: Hours = 20;

const COMBINED = {
  on: [1, 3, 7, 8, 14, 19, 20, 21],
  without: Array.from({ length: 16 }, (_, days) => days * DAY),
};
/** The days with hormones, and the hours without. */
const TIMES: Record<Dose, { on: number[]; without: Hours[] }> = {
  THE_PILL: COMBINED,
  THE_PATCH: COMBINED,
  THE_RING: COMBINED,
  MINI_PILL: { on: [1, 2, 3, 7], without: [0, 2, 4, 8, 11, 15, 20, 24, 28, 48, 72] },
  // A new injection after so many weeks.
  INJECTION: {
    on: [1],
    without: [1, 6, 12, 13, 14, 15, 16, 17, 24].map((weeks) => weeks * 7 * DAY),
  },
};

type Life = {
  uses: Records['uses'];
  logs: Records['logs'];
  taken: Taken[];
  name: string;
};

/** Plays every nth story with that setting, and returns the false promises. */
export function playShortStories({ method, pattern, inGap }: Setting, every = 1, first = 0) {
  const found: string[] = [];
  const { on, off, every: dueAfter } = HABITS[method];
  const times = TIMES[method];
  const iso = (at: Hours) => instantOf(midnight(FIRST_DAY) + at, ZONE).toISOString();

  const choose = (at: Hours, chosen: MethodKey, usage: string | null, start?: number) =>
    settingRecord({
      savedAt: iso(at),
      method: chosen,
      pattern: usage,
      startDate: start === undefined ? null : dayText(FIRST_DAY + start),
      dailyAt: iso(MORNING),
      zone: ZONE,
    });

  function look({ uses, logs, taken, name }: Life, day: number) {
    const now = midnight(FIRST_DAY + day) + EVENING;
    const answers = { contraceptiveMethodKey: uses.at(-1)?.method };
    const records = { answers, uses, logs, checkIns: [], enteredPeriods: [] };
    const toInstant = (at: Hours) => instantOf(at, ZONE).getTime() / MS_PER_HOUR;
    const isCovered = (at: Hours, goesOn = false) =>
      goesOn
        ? isJustifiedIf(taken, method, toInstant(now), toInstant(at))
        : isJustified(taken, toInstant(at));
    for (const promise of falsePromises(
      trackingOf(records, ZONE, instantOf(now, ZONE)),
      isCovered,
    )) {
      found.push(`${method} ${pattern} ${inGap}:${name}, day ${day}: ${promise}`);
    }
  }

  function log(life: Life, at: Hours, isRemoval: boolean, isNewPack = false): Life {
    const activityAt = iso(at);
    const value = isRemoval && off ? off : on;
    const one = { at: Date.parse(activityAt) / MS_PER_HOUR, dose: method, isRemoval, isNewPack };
    const entry = { value, contraceptiveMethodKey: method, activityAt, zone: ZONE, isNewPack };
    return { ...life, logs: [...life.logs, logRecord(entry)], taken: [...life.taken, one] };
  }

  /** Hormones for so many days. After "None" she first chooses her method again. */
  function take(before: Life, at: Hours, days: number, isNewPack: boolean): Life {
    const name = `${before.name}${isNewPack ? ' new pack' : ''} ${days} days on`;
    const packs = before.logs.filter((one) => one.isNewPack || method === 'INJECTION');
    const packStart = isNewPack
      ? dayOf(at)
      : dayOf((Date.parse(packs.at(-1)?.activityAt ?? '') - Date.parse(iso(0))) / MS_PER_HOUR);
    const again = choose(at - 1, method, pattern ?? null, packStart);
    const isChosen = before.uses.at(-1)?.method === method;
    let life = { ...before, name, uses: isChosen ? before.uses : [...before.uses, again] };
    for (let place = 0; place < days; place += dueAfter) {
      const time = place === 0 ? at : midnight(dayOf(at) + place) + MORNING;
      life = log(life, time, false, isNewPack && place === 0);
    }
    return life;
  }

  function stop(before: Life, day: number): Life {
    const at = midnight(day) + MORNING;
    const life = off ? log(before, at, true) : before;
    if (!inGap) return life;
    const change =
      inGap === 'NONE' ? choose(at + 1, 'NONE', null) : choose(at + 1, method, inGap, 0);
    return { ...life, uses: [...life.uses, change] };
  }

  /** After so many days with hormones: each time without, and the moment at which it ends. */
  function waits(life: Life, day: number) {
    const stopped = stop(life, day);
    return times.without.map((hours) => {
      const at = midnight(day) + MORNING + hours;
      const name = `${life.name}, ${hours} hours off,`;
      const waited = { ...(hours > 0 ? stopped : life), name };
      if (hours >= DAY) look(waited, dayOf(at) - 1);
      return { at, waited };
    });
  }

  const begun: Life = {
    uses: [choose(MORNING - 1, method, pattern ?? null, 0)],
    logs: [],
    taken: [],
    name: '',
  };
  let count = 0;
  for (const days of times.on) {
    for (const { at, waited } of waits(take(begun, MORNING, days, true), days)) {
      for (const again of times.on) {
        for (const isNewPack of [true, false]) {
          count += 1;
          if (count % every !== first) continue;
          const twice = take(waited, at, again, isNewPack);
          const end = dayOf(at) + again;
          look(twice, end - 1);
          for (const last of waits(twice, end)) {
            for (const isNext of [true, false]) {
              const next = take(last.waited, last.at, 1, isNext);
              look(next, dayOf(last.at));
              // Once she has chosen her method again, its start says the same as this log.
              const isEntered = next.uses.length > last.waited.uses.length && isNext;
              const name = `${next.name}, not logged`;
              if (isEntered) look({ ...next, name, logs: last.waited.logs }, dayOf(last.at));
            }
          }
        }
      }
    }
  }
  return found;
}
