/*
 * Checks in two tables which medicines lower the protection of which method and for how long, and
 * what status comes out for methods that promise nothing from day to day. Both run the whole
 * assessment on a usage built by the fixtures.
 */
import { at, MONDAY, usageOf } from './fixtures';
import type { MethodKey } from './methods';
import { assessProtection, toProtectionStatus } from './protection';

// Day 28 after the last dose still counts and day 29 no longer does. The name must match despite
// its case, a leading space and a curly apostrophe.
test.each<[MethodKey, string, number, string]>([
  ['IMPLANT', 'Carbamazepine', 0, 'PROTECTION_AFFECTED'],
  ['IMPLANT', ' st john’s WORT', 0, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Carbamazepine', 28, 'PROTECTION_AFFECTED'],
  ['IMPLANT', 'Carbamazepine', 29, 'PROTECTED'],
  ['IMPLANT', 'Amoxicillin', 0, 'PROTECTED'],
  ['INJECTION', 'Carbamazepine', 0, 'PROTECTED'],
  ['IUD', 'Carbamazepine', 0, 'PROTECTED'],
])('%s with %s, %i days after the last dose', (method, name, days, protection) => {
  const usage = usageOf(method, { start: MONDAY - 30 });
  const { verdict } = assessProtection(usage, [{ at: at(0), name }], at(days, 9));
  expect(verdict.protection).toBe(protection);
});

test.each<[MethodKey, string | undefined, string | undefined, boolean]>([
  ['CONDOMS', undefined, '87% effective in typical use', true],
  ['WITHDRAWAL', undefined, '80% effective in typical use', true],
  ['NONE', undefined, undefined, false],
])('%s promises nothing from day to day', (method, label, percent, hideLabel) => {
  const { verdict } = assessProtection(usageOf(method), [], at(0));
  expect(toProtectionStatus(verdict, method).status).toEqual({
    value: 'NONE',
    label,
    protectionPercentMessage: percent,
    hideLabel,
  });
});
