import { getLineFills } from './milestoneLine';

// From top to bottom: above the first milestone, below it, above the second, and so on.
test.each([
  [[5, 10, 20], 12, [1, 1, 1, 0.4, 0]],
  [[5, 10, 20], 0, [0, 0, 0, 0, 0]],
  [[5, 10, 20], 25, [1, 1, 1, 1, 1]],
  [[10, 25], 8, [0.6, 0, 0]],
  [[3, 6], 3, [1, 0, 0.5]],
  [[3, 4], 3, [1, 1, 0.75]],
  [[8], 2, [0.25]],
])('milestones %j with %i friends', (points, totalRefer, fills) => {
  const line = points.flatMap((point, index) => {
    const { upper, lower } = getLineFills(
      { totalRefer, point },
      points[index - 1],
      points[index + 1],
    );
    return lower === undefined ? [upper] : [upper, lower];
  });
  expect(line).toEqual(fills);
});
