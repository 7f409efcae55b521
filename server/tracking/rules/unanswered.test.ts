import { at, logged, MONDAY, usageOf } from './fixtures';
import type { MethodKey } from './methods';
import { assessProtection } from './protection';
import { inLines, type MethodLog } from './usage';

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

const CHECK_IN = /answer the check-in/;
const UP_TO_DATE = /up to date|at your usual time/;

/**
 * A set-up on the morning of the day after the line. Each sign is a day since the entered start, "s": "t" a dose
 * and "-" none, by her answer in the check-in, "?" not answered yet, also with sex logged ("x"). After "|", the days
 * since then: she logs "t".
 */
function setUpAfter(line: string, method: MethodKey) {
  const [before = '', after = ''] = line.split('|');
  const start = MONDAY - before.length;
  const values: Record<string, MethodLog['value']> = {
    t: method === 'THE_PATCH' ? 'ACTIVITY_LOG_PATCH_APPLIED' : 'ACTIVITY_LOG_PILL_TAKEN',
    x: 'ACTIVITY_LOG_UNPROTECTED_SEX',
  };
  const usage = usageOf(method, {
    start,
    at: at(0, 7),
    logs: [...(before + after)].flatMap((sign, index) => {
      const value = values[sign];
      return value ? logged(at(start - MONDAY + index), value) : [];
    }),
    isAnswered: (day) => 't-'.includes(before[day - start] ?? 's'),
  });
  return assessProtection(usage, [], at(after.length, 7.5));
}

test.each<[string, MethodKey, string, string, RegExp, number]>([
  ['nothing told', 'THE_PILL', 's??????????', A, CHECK_IN, 10],
  ['nothing told but sex', 'THE_PILL', 's?????????x', A, CHECK_IN, 10],
  ['every pill taken', 'THE_PILL', 'stttttttttt', P, UP_TO_DATE, 0],
  ['the last three missed', 'THE_PILL', 'sttttttt---', N, /emergency/, 0],
  ["yesterday's not taken yet", 'THE_PILL', 'sttttttttt-', P, /^Take/, 0],
  ['nothing told, six pills since', 'THE_PILL', 's????|tttttt', A, CHECK_IN, 4],
  ['nothing told, seven pills since', 'THE_PILL', 's????|ttttttt', P, UP_TO_DATE, 0],
  ['a pack begun three days ago', 'THE_PILL', 's??', A, /: 4 to go.*for longer.*check-in/s, 2],
  ['a pack begun yesterday', 'THE_PILL', 's', A, /Use condoms/, 0],
  ['nothing told', 'MINI_PILL', 's??????????', A, CHECK_IN, 10],
  ['every pill taken', 'MINI_PILL', 'stttttttttt', P, UP_TO_DATE, 0],
  ['the last one missed', 'MINI_PILL', 'sttttttttt-', N, /Use condoms/, 0],
  ['nothing told, four pills since', 'MINI_PILL', 's??????????|tttt', P, UP_TO_DATE, 0],
  ['a first patch that is still good', 'THE_PATCH', 's??????', A, /Use condoms/, 0],
  ['the second patch, due yesterday, not told', 'THE_PATCH', 's???????', A, CHECK_IN, 2],
  ['the second patch not told', 'THE_PATCH', 's???????????', A, CHECK_IN, 6],
  ['the second patch in time', 'THE_PATCH', 's------t----', P, UP_TO_DATE, 0],
  ['no second patch', 'THE_PATCH', 's-----------', N, /emergency/, 0],
])('%s, %s: %s', (_, method, line, protection, advice, asked) => {
  const { verdict, unanswered } = setUpAfter(line, method);
  expect([verdict.protection, unanswered?.length]).toEqual([protection, asked]);
  expect(inLines(verdict.advice)).toMatch(advice);
});
