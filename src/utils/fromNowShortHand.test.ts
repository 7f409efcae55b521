import { fromNow, fromNowShortHand } from './fromNowShortHand';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test.each([
  ['now', 'a few seconds ago', 0],
  ['now', 'a few seconds ago', -11 * 60 * MINUTE],
  ['5m', '5 minutes ago', 5 * MINUTE],
  ['3d', '3 days ago', 3 * DAY],
  ['2mths', '2 months ago', 61 * DAY],
])('%s, or %s, after %i ms', (short, long, age) => {
  const time = new Date(Date.now() - age);
  expect([fromNowShortHand(time), fromNow(time)]).toEqual([short, long]);
});
