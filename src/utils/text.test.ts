import { abbreviateNumber, getShortName, isInString, matches } from './text';

test.each([
  [undefined, '0'],
  [994, '994'],
  [995, '1K'],
  [12_345, '12.3K'],
  [2_500_000, '2.5M'],
  [3e15, '3000T'],
])('a count of %s reads %s', (count, text) => {
  expect(abbreviateNumber(count)).toBe(text);
});

test('search is literal, and case-sensitive only when exact', () => {
  expect(isInString('Pill (28 days)', 'pill (')).toBe(true);
  expect(isInString('Pill (28 days)', 'pill (', true)).toBe(false);
  expect(isInString('Pill', '.')).toBe(false);
});

test.each([
  ['Mei Lin Tan', 'MT'],
  ['mei', 'M'],
  ['🌙 Moon 🌸', '🌙🌸'],
  ['', ''],
])('the initials of "%s" are "%s"', (name, initials) => {
  expect(getShortName(name)).toBe(initials);
});

test.each([
  ["don't", 'When you don’t sleep', true],
  ['women’s', "Women's Health", true],
  ['womens', 'Women’s Health', true],
  ['menopause', 'Ménopause', true],
  ['periód', 'Period problems', true],
  ['morning after', 'The morning-after pill', true],
  ['post-partum', 'Postpartum', true],
  ['sti', 'Tests for STIs', true],
  ['sti', 'Cystitis', false],
  ['cramps', 'My cramp kit', true],
  ['gas', 'Vegan', false],
  ['IUDs', 'My IUD', true],
  ['AIDS', 'She said', false],
  ['babies', 'Baby blues', true],
  ['burn-out', 'Low mood and burnout', true],
  ['pill patch', 'Pill', false],
  ['', 'Pill', true],
])('the search "%s" finds "%s": %s', (search, text, isFound) => {
  expect(matches(search, [text])).toBe(isFound);
});
