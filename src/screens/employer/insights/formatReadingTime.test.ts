import { formatReadingTime } from './formatReadingTime';

test.each([
  ['00:05:00', '5 mins'],
  ['00:01:30', '1 min'],
  ['00:11:00', '11 mins'],
  ['01:30:00', '1 hrs, 30 mins'],
  ['10:00:00', '10 hrs, 0 mins'],
])('%s reads %s', (time, text) => expect(formatReadingTime(time)).toBe(text));
