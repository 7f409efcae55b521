import { midnight } from '../../time/days';
import { MONDAY, usageOf } from './fixtures';
import { usualTimeOn } from './usage';

test.each([
  ['before both times', 10, 20, 20],
  ['after the new time', 10, 8, 21],
  ['after the old time', 22, 23, 21],
])('a change from 21:00 saved %s', (_, hour, usualTime, today) => {
  const usage = usageOf('THE_PILL', { at: midnight(MONDAY - 9), usualTime: 21 });
  usage.settings.push({ ...usage.settings[0], at: midnight(MONDAY) + hour, usualTime });
  expect([-1, 0, 1].map((day) => usualTimeOn(usage, MONDAY + day))).toEqual([21, today, usualTime]);
});
