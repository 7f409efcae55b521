import { MS_PER_HOUR, timeInWords } from './days';
import { clockTime, instantOf } from './zones';

test.each([
  ['10:52:00', '6:52 PM'],
  ['10:52:45', '6:52 PM'],
  ['04:00:00', '12:00 PM'],
  ['15:59:59', '11:59 PM'],
  ['16:07:00', '12:07 AM'],
])('%s UTC is %s in Singapore', (time, words) => {
  expect(timeInWords(clockTime(`2026-03-10T${time}Z`, 'Asia/Singapore'))).toBe(words);
});

test.each([
  ['the day before the clocks go forward', '2026-03-07T06:00', '11:00'],
  ['hours after they went forward', '2026-03-08T06:00', '10:00'],
  ['hours after they went back', '2026-11-01T03:00', '08:00'],
])('in New York, %s', (_, local, utc) => {
  const at = Date.parse(`${local}Z`) / MS_PER_HOUR;
  expect(instantOf(at, 'America/New_York').toISOString()).toContain(`T${utc}:00`);
});
