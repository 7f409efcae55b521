import { versionCompare } from './versions';

test.each([
  ['2.10.0', '2.9.9', 1],
  ['2.4.0', '2.4.1', -1],
  ['2.4.0-cp.12', '2.4.0', 0],
  ['1.2', '1.2.0', -1],
  ['1.10b', '1.10', 0],
  ['1.x.3', '1.5.2', 1],
  [undefined, '0', 0],
  ['1.0.0', undefined, 1],
])('%s against %s is %i', (a, b, expected) => {
  expect(versionCompare(a, b)).toBe(expected);
});
