/** Stories of women who use the app, written by hand and at random. */

import fc from 'fast-check';
import { MS_PER_MINUTE } from '../time/days';
import type { MethodKey } from './rules/methods';
import { DOSES } from './testDoses';
import { type Choice, HABITS, isDose, LATE, live, ON_TIME, type Step, ZONES } from './testStory';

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
      { takes: 11, asNewPack: false },
      { forgets: 4 },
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
  [
    'two packs in a row, and a pill missed twice in the second',
    [
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 21, ...IN_TIME },
      { takes: 8, asNewPack: true },
      { forgets: 1 },
      { obeys: 6, ...IN_TIME },
      { forgets: 1 },
      { obeys: 1, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'an injection entered by mistake, and the pill on the next day',
    [chooses('INJECTION', { begunAgo: 0 }), { forgets: 1 }, chooses('THE_PILL'), { forgets: 9 }],
    'NOT_PROTECTED',
  ],
  [
    'a patch that is two days late, with its day entered as a new start',
    [
      chooses('THE_PATCH', { begunAgo: 0, pattern: 'WEEK_ONCE_BREAK_0' }),
      { obeys: 8, ...IN_TIME },
      { forgets: 8 },
      chooses('THE_PATCH', { begunAgo: 0, pattern: 'WEEK_ONCE_BREAK_0', at: 21 }),
    ],
    'NOT_PROTECTED',
  ],
  [
    'the start of a patch, entered again after a flight and after a wrong method',
    [
      chooses('THE_PATCH', {
        at: 21,
        begunAgo: 7,
        since: 'first',
        insteadOf: { choose: 'THE_PILL', begunAgo: 7 },
      }),
      { fliesTo: 'America/New_York' },
      chooses('THE_PATCH', { begunAgo: 1, insteadOf: { choose: 'THE_PILL' } }),
      { obeys: 2, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'a break within a pack, a pack with placebo pills entered in it, and the next pill',
    [
      chooses('THE_PILL', { begunAgo: 0, pattern: 'DAYS_21' }),
      { obeys: 21, ...IN_TIME },
      { forgets: 1 },
      chooses('THE_PILL', { begunAgo: 0, pattern: 'DAYS_28_PLACEBO_7' }),
      { forgets: 2 },
      { obeys: 1, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'a break within a pack, the first pill of the next one entered a day later, and then none',
    [
      chooses('THE_PILL', { begunAgo: 0, pattern: 'DAYS_21' }),
      { obeys: 21, ...IN_TIME },
      { forgets: 4 },
      chooses('THE_PILL', { begunAgo: 1, pattern: 'DAYS_28_PLACEBO_7' }),
      { forgets: 2 },
    ],
    'PROTECTION_AFFECTED',
  ],
  [
    "the last pill of a pack, due before the set-up and taken a day later, and the pack's break",
    [
      chooses('THE_PILL', { begunAgo: 20, at: 21 }),
      { takes: 2, asNewPack: false },
      { obeys: 8, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'an injection, late mini-pills while it works, and the injection again',
    [
      chooses('INJECTION', { insteadOf: { choose: 'THE_PILL' } }),
      { obeys: 1, ...IN_TIME },
      chooses('MINI_PILL', { insteadOf: { choose: 'THE_PILL', begunAgo: 1 } }),
      { obeys: 10, at: LATE },
      chooses('INJECTION'),
      { forgets: 2 },
    ],
    'PROTECTED',
  ],
  [
    'a ring entered by mistake, and begun on the same date after a flight',
    [
      chooses('THE_PILL'),
      chooses('NONE', { insteadOf: { choose: 'THE_RING', begunAgo: 0 } }),
      { fliesTo: 'America/New_York' },
      chooses('THE_RING', { begunAgo: 0 }),
      { obeys: 8, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'a ring entered by mistake, then the pill, and the ring begun on the same date after a flight',
    [
      chooses('THE_PILL', { insteadOf: { choose: 'THE_RING', begunAgo: 0 } }),
      { fliesTo: 'America/New_York' },
      chooses('THE_RING', { begunAgo: 0 }),
      { obeys: 7, at: LATE },
    ],
    'PROTECTION_AFFECTED',
  ],
  [
    'a ring taken out before a flight, and its start entered again after it',
    [
      chooses('THE_RING'),
      { obeys: 23, ...IN_TIME },
      { fliesTo: 'America/New_York' },
      chooses('THE_RING', {
        pattern: 'WEEK_3_BREAK_0',
        begunAgo: 3,
        insteadOf: { choose: 'THE_PILL' },
      }),
      { forgets: 9 },
    ],
    'NOT_PROTECTED',
  ],
  [
    'mini-pills, first named the pill, and a ring after choosing the pill by mistake',
    [
      chooses('MINI_PILL', { begunAgo: 7, insteadOf: { choose: 'THE_PILL' } }),
      chooses('THE_RING', { insteadOf: { choose: 'THE_PILL', begunAgo: 0 } }),
      { obeys: 1, at: LATE },
    ],
    'PROTECTION_AFFECTED',
  ],
  [
    'the first mini-pill, not yet taken at noon',
    [chooses('MINI_PILL', { begunAgo: 0, at: 12 })],
    'PROTECTION_AFFECTED',
  ],
  [
    'two packs in a row, 14 days without, and a new pack',
    [
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 21, ...IN_TIME },
      { takes: 14, asNewPack: true },
      { forgets: 14 },
      { takes: 1, asNewPack: true },
    ],
    'NOT_PROTECTED',
  ],
  [
    'a ring that was out for three days in week 3, then used without a break',
    [
      chooses('THE_RING', { begunAgo: 28, pattern: 'WEEK_3_BREAK_1' }),
      { obeys: 16, ...IN_TIME },
      { removes: true },
      { forgets: 3 },
      chooses('THE_RING', { keepsStart: true, pattern: 'WEEK_3_BREAK_0' }),
    ],
    'NOT_PROTECTED',
  ],
  [
    'a patch worn for five days, then used without a break',
    [
      chooses('THE_PATCH', { begunAgo: 28, pattern: 'WEEK_ONCE_BREAK_1' }),
      { obeys: 5, ...IN_TIME },
      { removes: true },
      { forgets: 4 },
      chooses('THE_PATCH', { keepsStart: true, pattern: 'WEEK_ONCE_BREAK_0' }),
    ],
    'NOT_PROTECTED',
  ],
  [
    'a ring without a break, and two flights',
    [
      chooses('THE_RING', { begunAgo: 0, pattern: 'WEEK_3_BREAK_0' }),
      { obeys: 12, ...IN_TIME },
      { fliesTo: 'America/New_York' },
      { obeys: 17, ...IN_TIME },
      { fliesTo: 'Asia/Singapore' },
      { obeys: 20, ...IN_TIME },
    ],
    'PROTECTED',
  ],
  [
    'a day without a method, and the first pill of the new pack forgotten',
    [
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 10, ...IN_TIME },
      chooses('NONE'),
      { forgets: 1 },
      chooses('THE_PILL', { begunAgo: 0 }),
      { forgets: 1 },
      { takes: 1, asNewPack: true },
    ],
    'NOT_PROTECTED',
  ],
  [
    'two packs in a row, five days without near the end, two late pills and a break',
    [
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 21, ...IN_TIME },
      { takes: 18, asNewPack: true },
      { forgets: 5 },
      { takes: 2, asNewPack: false },
      { forgets: 9 },
    ],
    'NOT_PROTECTED',
  ],
  [
    'an injection, then a pill that she has yet to begin: unprotected until the injection works',
    [
      chooses('INJECTION', { begunAgo: 0 }),
      { takes: 1, asNewPack: false },
      chooses('THE_PILL'),
      { forgets: 6 },
    ],
    'PROTECTED',
  ],
  [
    'an injection entered by mistake, and the pill after midnight',
    [
      chooses('INJECTION', { begunAgo: 20, at: 23.9 }),
      chooses('THE_PILL', { at: 24.1 }),
      { forgets: 3 },
    ],
    'NOT_PROTECTED',
  ],
  [
    'a mini-pill forgotten while an injection still works',
    [
      chooses('INJECTION'),
      { takes: 8, asNewPack: false },
      chooses('MINI_PILL', { begunAgo: 2, since: 'first' }),
      { takes: 5, asNewPack: false },
    ],
    'PROTECTED',
  ],
  [
    'a new patch entered by mistake, and the pill at once',
    [
      chooses('THE_PATCH', { begunAgo: 12 }),
      { forgets: 3 },
      chooses('THE_PILL', { at: 21, insteadOf: { choose: 'THE_PATCH', begunAgo: 0 } }),
      { forgets: 2 },
    ],
    'NOT_PROTECTED',
  ],
  [
    'a patch entered again with its own start, after a flight on the same date',
    [
      chooses('THE_PATCH', { begunAgo: 1, insteadOf: { choose: 'THE_PILL', begunAgo: 1 } }),
      { fliesTo: 'America/New_York' },
      chooses('THE_PATCH', { begunAgo: 1, insteadOf: { choose: 'NONE' } }),
      { forgets: 8 },
    ],
    'NOT_PROTECTED',
  ],
  [
    'a ring that was never put in after its break, then used without a break',
    [
      chooses('THE_RING', { begunAgo: 1, pattern: 'WEEK_3_BREAK_1' }),
      { obeys: 22, ...IN_TIME },
      { forgets: 8 },
      chooses('THE_RING', { keepsStart: true, pattern: 'WEEK_3_BREAK_0' }),
    ],
    'NOT_PROTECTED',
  ],
  [
    'a ring that was out for eleven days and is in again, then used with a break',
    [
      chooses('THE_RING', { begunAgo: 0, pattern: 'WEEK_3_BREAK_0' }),
      { obeys: 14, ...IN_TIME },
      { removes: true },
      { forgets: 11 },
      { obeys: 4, ...IN_TIME },
      chooses('THE_RING', { keepsStart: true, pattern: 'WEEK_3_BREAK_1' }),
    ],
    'NOT_PROTECTED',
  ],
  [
    'the mini-pill entered by mistake, pills for a week from that day on, and a change to the ring',
    [
      chooses('MINI_PILL', { begunAgo: 0 }),
      chooses('NONE'),
      { forgets: 7 },
      chooses('THE_PILL', { begunAgo: 7 }),
      chooses('THE_RING'),
      { forgets: 1 },
    ],
    'PROTECTED',
  ],
  [
    'the last pill of a pack missed, the next pack begun half a day late, and seven pills of it',
    [
      chooses('THE_PILL', { begunAgo: 0 }),
      { obeys: 48, ...IN_TIME },
      { forgets: 7 },
      { obeys: 8, at: LATE },
    ],
    'PROTECTED',
  ],
])('%s', (_, story, protection) => {
  expect(live(story)).toBe(protection);
});

/** She chooses "None" for three days, and comes back to the same pack. */
test('after days with "None", her status is unclear until she tells which pills she took', () => {
  const story: Step[] = [
    chooses('THE_PILL', { begunAgo: 0 }),
    { obeys: 10, ...IN_TIME },
    chooses('NONE'),
    { forgets: 3 },
  ];
  const isBack = (since: Choice['since']) =>
    live([...story, chooses('THE_PILL', { begunAgo: 13, since }), { forgets: 1 }]);
  expect([isBack('all'), isBack('firstUntold')]).toEqual(['PROTECTED', 'PROTECTION_AFFECTED']);
});

const days = (max: number) => fc.integer({ min: 1, max });
const dose = fc.constantFrom(...DOSES);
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
      keepsStart: fc.option(fc.constant(true), { nil: undefined }),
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
  { weight: 1, arbitrary: fc.constant({ doubles: true }) },
  {
    weight: 1,
    arbitrary: fc.record({ emergencyPill: fc.constantFrom('ulipristal', 'other', 'unknown') }),
  },
  { weight: 1, arbitrary: fc.record({ fliesTo: fc.constantFrom(...ZONES) }) },
);

/** After a flight, two pills on one day don't tell by which clock she lives. */
const isClear = (steps: Step[]) =>
  !steps.some((one) => 'doubles' in one) || !steps.some((one) => 'fliesTo' in one);

/** `npm run stories` sets them, for a longer search. */
const { SEARCH_MINUTES: minutes = 0, SEARCH_SEED: seed = 1 } = process.env;
const searchMs = Number(minutes) * MS_PER_MINUTE;

test(
  'random stories',
  () => {
    const story = fc.tuple(choiceOf(dose), fc.array(step, { maxLength: 6 }).filter(isClear));
    fc.assert(
      fc.property(story, ([first, steps]) => {
        live([first, ...steps]);
      }),
      searchMs > 0
        ? { seed: Number(seed), numRuns: 1e9, interruptAfterTimeLimit: searchMs }
        : { seed: Number(seed), numRuns: 150 },
    );
  },
  searchMs + 120_000,
);
