import { range } from '#/utils/lists';
import { at, logged, MONDAY, usageOf } from './fixtures';
import { assessProtection } from './protection';
import { methodStatistics } from './statistics';

test.each([
  ['in time', 8, 'Not one. Well done!'],
  ['four hours late', 12, 'Not one, though you were not protected on every day.'],
])('no mini-pill missed, and one taken %s', (_, hour, description) => {
  const logs = range(0, 6).map((day) =>
    logged(at(day, day === 4 ? hour : 8), 'ACTIVITY_LOG_PILL_TAKEN'),
  );
  const usage = usageOf('MINI_PILL', { start: MONDAY, periodStarts: [MONDAY], logs });
  const days = assessProtection(usage, [], at(5, 9)).days;
  const found = methodStatistics(days.map((day) => ({ ...day, method: 'MINI_PILL' as const })));
  expect(found.map((stat) => stat.description)).toContain(description);
});
