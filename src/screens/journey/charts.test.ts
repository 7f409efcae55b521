import { averageLength, toWidth } from './cycleLengths';
import { formatHour, hourRange, hourTicks, plottedHours, withUsualTime } from './trackRecord';

const at = (...times: string[]) =>
  times.map((time) => ({ dateTime: `2026-03-02T${time}`, isActive: true }));

test.each([
  ['nothing logged', [{ dateTime: '2026-03-02T10:00', isActive: false }], [0, 24], '0:00 24:00'],
  ['times close together', at('08:00', '08:30'), [5, 9], '5:00 9:00'],
  ['one log', at('09:15'), [6, 10], '6:00 10:00'],
  ['times far apart', at('07:00', '11:30'), [7, 11.5], '7:00 11:00'],
  ['a whole day apart', at('07:06', '22:30'), [7.1, 22.5], '9:00 21:00'],
  ['just after midnight', at('00:30', '02:15'), [0, 4], '0:00 4:00'],
])('the hours of the track record: %s', (_, days, range, firstAndLastTick) => {
  expect(hourRange(days)).toEqual(range);
  const ticks = hourTicks(hourRange(days)).map(formatHour);
  expect(`${ticks[0]} ${ticks.at(-1)}`).toBe(firstAndLastTick);
  expect(ticks.length).toBeGreaterThan(3);
  expect(ticks.length).toBeLessThan(7);
});

test.each([
  ['within the logs', 8, [5, 9]],
  ['ten hours later', 18.5, [5, 18.5]],
  ['earlier', 2, [2, 9]],
])('the hours include a usual time %s', (_, usual, range) => {
  expect(hourRange(at('08:00', '08:30'), usual)).toEqual(range);
});

test('a log without a time is plotted at the usual time', () => {
  expect(withUsualTime(at('00:00', '00:30'), '2026-01-05T21:15')).toEqual(at('21:15', '00:30'));
});

test('the line crosses a day without a log at the mean time', () => {
  const unlogged = { dateTime: '2026-03-03T23:00', isActive: false };
  expect(plottedHours([...at('08:00', '09:00'), unlogged])).toEqual([8, 9, 8.5]);
});

test('a cycle over 40 days rescales all bars', () => {
  expect(toWidth(30, 40)).toBe('75%');
  expect(toWidth(30, 41)).toBe('50%');
  expect(toWidth(70, 70)).toBe('100%');
});

test.each([
  ['28, 30 and 41 days', [28, 30, 41], undefined, 33],
  ['one that may lack a period', [28, 30, 57], 57, 29],
  ['only such a one', [57], 57, 0],
  ['one without a length', [28, 30, 0], undefined, 29],
])('the average cycle of %s', (_, lengths, unsure, average) => {
  const cycles = lengths.map((cycleLength) => ({
    cycleLength,
    lacksPeriod: cycleLength === unsure,
  }));
  expect(averageLength(cycles)).toBe(average);
});
