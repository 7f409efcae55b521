import { timeInWords } from './days';
import { clockTime } from './zones';

test.each([
  ['10:52:00', '6:52 PM'],
  ['10:52:45', '6:52 PM'],
  ['04:00:00', '12:00 PM'],
  ['15:59:59', '11:59 PM'],
  ['16:07:00', '12:07 AM'],
])('%s UTC is %s in Singapore', (time, words) => {
  expect(timeInWords(clockTime(`2026-03-10T${time}Z`, 'Asia/Singapore'))).toBe(words);
});
