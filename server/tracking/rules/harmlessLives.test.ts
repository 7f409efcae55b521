/**
 * Plays harmless lives: four packs in which doses come late by less than matters, with at most one slip in each.
 * `npm run stories` plays them all.
 */

import { MINUTE } from '../../time/days';
import { HABITS } from '../testStory';
import { at, logged, MONDAY, usageOf } from './fixtures';
import { METHODS, PATTERNS } from './methods';
import { assessProtection } from './protection';

const PACKS = 4;

/** Which doses of a pack come late, by their place in it. The first one decides when the pack begins. */
const LATE_DOSES = {
  'the next three': (place: number) => place > 0 && place < 4,
  'every other': (place: number) => place % 2 === 1,
  'the last three': (place: number, last: number) => place > last - 3,
  all: () => true,
};

/** What she forgets in each pack: nothing, the pill at this place, or a day until the next pack. */
type Slip = 'nothing' | number | 'a day';
const PILL_SLIPS: Slip[] = ['nothing', 0, 1, 10, 20, 'a day'];

/** Guidance minds a pill that is 24 hours late, a mini-pill after 3 hours, and a patch or ring after 48. */
const HARMLESS = [
  { method: 'THE_PILL', lateHours: [4, 15, 23], slips: PILL_SLIPS },
  { method: 'MINI_PILL', lateHours: [2.5], slips: ['nothing'] },
  { method: 'THE_PATCH', lateHours: [10, 23], slips: ['nothing', 'a day'] },
  { method: 'THE_RING', lateHours: [10, 23], slips: ['nothing', 'a day'] },
] as const;

const lives = HARMLESS.flatMap(({ method, lateHours, slips }) =>
  HABITS[method].patterns.flatMap((pattern) =>
    [8, 21].flatMap((usualTime) =>
      lateHours.flatMap((hours) =>
        Object.entries(LATE_DOSES).flatMap(([late, isLate]) =>
          slips.map((slip) => ({ method, pattern, usualTime, hours, late, isLate, slip })),
        ),
      ),
    ),
  ),
);

/**
 * The days on which she reads "Not Protected". She looks just before a late dose. Before each break she may take some
 * extra pills from another pack.
 */
function alarmsIn(
  { method, pattern: key, usualTime, hours, isLate, slip }: (typeof lives)[number],
  extra = 0,
) {
  const { on, off, every } = HABITS[method];
  const pattern = key ? PATTERNS[key] : METHODS[method].pattern;
  const { active: planned, off: pause } = pattern ?? PATTERNS.DAYS_21;
  const active = planned + extra;
  const length = active + pause + (slip === 'a day' ? 1 : 0);
  const logs = Array.from({ length: PACKS }, (_, pack) => {
    const doses = Array.from({ length: active / every }, (_unused, place) => {
      const delay = isLate(place, active / every - 1) ? hours : 0;
      return logged(at(pack * length + place * every, usualTime + delay), on, {
        isNewPack: place === 0,
      });
    });
    const removals = off && pause ? [logged(at(pack * length + active, usualTime), off)] : [];
    return [...doses.filter((_dose, place) => place !== slip), ...removals];
  }).flat();
  return Array.from({ length: PACKS * length }, (_, day) => {
    const now = at(day, usualTime + hours) - MINUTE;
    const usage = usageOf(method, {
      pattern,
      usualTime,
      start: MONDAY,
      periodStarts: [MONDAY],
      logs: logs.filter((log) => log.at <= now),
    });
    const { protection, headline } = assessProtection(usage, [], now).verdict;
    return protection === 'NOT_PROTECTED' ? [`day ${day}: ${headline}`] : [];
  }).flat();
}

/** "2/8" is the second of eight parts. */
const [part = 1, parts = 19] = process.env.STORIES_PART?.split('/').map(Number) ?? [];

test.each(lives.filter((_, index) => index % parts === part - 1))(
  '$method, $pattern at $usualTime: $late $hours hours late, and $slip forgotten',
  (life) => {
    expect(alarmsIn(life)).toEqual([]);
  },
);

const withBreak = lives.filter(
  ({ pattern, late, slip }) =>
    pattern === 'DAYS_21_BREAK_7' && late === 'the next three' && slip === 'nothing',
);

test.each([3, 7, 10, 21])('the pill, with each break postponed by %i pills', (extra) => {
  expect(withBreak.flatMap((life) => alarmsIn(life, extra))).toEqual([]);
});
