import { fromNowShortHand } from './fromNowShortHand';

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

test.each([
  ['now', 0],
  ['5m', 5 * MINUTE],
  ['3d', 3 * DAY],
  ['2mths', 61 * DAY],
])('%s', (text, age) => {
  expect(fromNowShortHand(new Date(Date.now() - age))).toBe(text);
});
