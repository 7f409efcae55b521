import { parseMeasure } from './measures';

test.each([
  ['60.5', 60.5],
  ['60,5 kgs', 60.5],
  ['60. kg', 60],
  [' kgs', null],
  ['0', null],
  ['130 lbs', NaN],
  ['6 0', NaN],
  ['.', NaN],
])('the weight "%s" is %s', (text, value) => expect(parseMeasure('weight', text)).toBe(value));
