import { DAY, type Hours } from '../time/days';
import { type Dose, protectedUntil, protectionByDoses } from './protectionByDoses';

/** "21 7 1": 21 days with hormones, 7 without, and one more with them. Pills are taken one a day. */
function dosesIn(line: string, method: Dose['method'], withPeriod: boolean) {
  const doses: Dose[] = [];
  let now: Hours = 0;
  for (const [index, days] of line.split(' ').map(Number).entries()) {
    const every = method.endsWith('PILL') ? 1 : days;
    for (let day = 0; index % 2 === 0 && day < days; day += every) {
      const from = now + day * DAY;
      doses.push({ method, from, until: from + every * DAY, withPeriod: withPeriod && from === 0 });
    }
    now += days * DAY;
  }
  return { doses, now };
}

/** Looked at an hour before the line ends. */
test.each<[string, Dose['method'], string, boolean, withPeriod?: boolean]>([
  ['the first six pills', 'THE_PILL', '5', false],
  ['the seventh', 'THE_PILL', '7', true],
  ['a first pill, with a period', 'THE_PILL', '1', true, true],
  ['the same, and two forgotten', 'THE_PILL', '1 3', false, true],
  ['21 pills and seven days without', 'THE_PILL', '21 7', true],
  ['21 pills, seven days without, and three pills', 'THE_PILL', '21 7 3', true],
  ['21 pills, and a new pack two days late', 'THE_PILL', '21 9 1', true],
  ['21 pills, and a new pack three days late', 'THE_PILL', '21 10 1', false],
  ['the same, and seven pills', 'THE_PILL', '21 10 7', true],
  ['two packs together, and 14 days without', 'THE_PILL', '35 14 1', false],
  ['a break, three pills, and two days without', 'THE_PILL', '21 7 3 2', true],
  ['a break, three pills, and three days without', 'THE_PILL', '21 7 3 3', false],
  ['a second break after three pills', 'THE_PILL', '21 7 3 7 21', true],
  ['the same, in its first week', 'THE_PILL', '21 7 3 7 5', false],
  ['four days without, one pill, and five without', 'THE_PILL', '21 4 1 5 1', false],
  [
    'a new pack a day late, and its first pills 15 hours late',
    'THE_PILL',
    '21 8 1 0.6 1 0.6 1',
    true,
  ],
  ['a new pack two days late, and its second pill 20 hours late', 'THE_PILL', '21 9 1 0.8', true],
  ['the same, and its second pill missed', 'THE_PILL', '21 9 1 1.1', false],
  ['a patch for five days, and three without', 'THE_PATCH', '5 3', false],
  ['a ring for three weeks, and nine days without', 'THE_RING', '21 9', true],
  ['a ring for three weeks, and ten days without', 'THE_RING', '21 10', false],
  ['the first mini-pill', 'MINI_PILL', '1', false],
  ['the third', 'MINI_PILL', '3', true],
  ['the third, taken 12 hours early', 'MINI_PILL', '1.5 0 0.4', false],
  ['one forgotten, and one taken', 'MINI_PILL', '9 1 1', false],
  ['an injection in its first week', 'INJECTION', '7', false],
  ['an injection in its second week', 'INJECTION', '8', true],
  ['an implant, a day after its end', 'IMPLANT', '90 1', false],
  ['a copper IUD on its first day', 'COPPER_IUD', '1', true],
])('%s (%s)', (_, method, line, isProtected, withPeriod = false) => {
  const { doses, now } = dosesIn(line, method, withPeriod);
  expect(protectedUntil(protectionByDoses(doses), now - 1) !== undefined).toBe(isProtected);
});

test('a patch adds to the pills before it, and a mini-pill does not', () => {
  const pill = dosesIn('21', 'THE_PILL', false).doses;
  const next = { from: 28 * DAY, until: 29 * DAY };
  const untilAfter = (method: Dose['method']) =>
    protectedUntil(protectionByDoses([...pill, { method, ...next }]), 27 * DAY);
  expect([untilAfter('THE_PATCH'), untilAfter('MINI_PILL')]).toEqual([31 * DAY + 3, 30 * DAY + 3]);
});
