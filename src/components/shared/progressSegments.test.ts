import { progressSegments } from './progressSegments';

test.each([
  [0, [0, 0, 0], 0],
  [33, [100, 0, 0], 0],
  [50, [100, 51.5, 0], 1],
  [66, [100, 100, 0], 1],
  [67, [100, 100, 2.9], 2],
  [100, [100, 100, 100], 2],
])('a progress of %s fills the thirds and ends on one of them', (progress, fills, end) => {
  const segments = progressSegments(progress);
  expect(segments.fills.map((fill) => Math.round(fill * 10) / 10)).toEqual(fills);
  expect(segments.end).toBe(end);
});
