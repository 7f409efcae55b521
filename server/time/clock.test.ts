import { clock } from './clock';
import { MORNING } from './testTime';

test('each reading is later than the one before, unless a clock is set back', () => {
  jest.useFakeTimers({ now: new Date('2026-03-21T02:00:00Z') });
  clock.set(MORNING);
  const first = clock.now();
  const second = clock.now();
  expect(second > first).toBe(true);

  jest.setSystemTime(new Date('2026-03-21T01:00:00Z'));
  expect(clock.now() < first).toBe(true);
  clock.set(null);
  expect(clock.now().toISOString()).toMatch('2026-03-21T01:00:00');
});
