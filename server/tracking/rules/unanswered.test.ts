import { range } from '#/utils/lists';
import { markMethodDay } from './calendar';
import { at, logged, loggedAt, MONDAY, timeOf, usageOf } from './fixtures';
import type { MethodKey } from './methods';
import { assessProtection } from './protection';
import { inLines, type MethodLog } from './usage';

const P = 'PROTECTED';
const A = 'PROTECTION_AFFECTED';
const N = 'NOT_PROTECTED';

const CHECK_IN = /answer the check-in/;
const UP_TO_DATE = /up to date|^Take your next pill/;

/**
 * A set-up on the morning of the day after the line. Each sign is a day since the entered start, "s": "t" a dose
 * and "-" none, by her answer in the check-in, "?" not answered yet, also with sex logged ("x"). After "|", the days
 * since then: she logs "t", or an emergency pill ("e").
 */
function setUpAfter(line: string, method: MethodKey) {
  const [before = '', after = ''] = line.split('|');
  const start = MONDAY - before.length;
  const values: Record<string, MethodLog['value']> = {
    t: method === 'THE_PATCH' ? 'ACTIVITY_LOG_PATCH_APPLIED' : 'ACTIVITY_LOG_PILL_TAKEN',
    x: 'ACTIVITY_LOG_UNPROTECTED_SEX',
    e: 'ACTIVITY_LOG_PLAN_B',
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
  ['nothing told before an emergency pill', 'THE_PILL', 's????|e', N, /^Take no pill/, 0],
  ['a pack begun three days ago', 'THE_PILL', 's??', A, /: 4 to go.*for longer.*check-in/s, 2],
  ['three missed, then nothing told', 'THE_PILL', 'stttt---???', N, /: 4 to go.*check-in/s, 3],
  ['a week untold, none since', 'THE_PILL', 's??????|---', N, /: 7 to go(?!.*check-in)/s, 6],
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

test.each([
  ['every pill taken: from the seventh on she was protected', 'stttttttttt', 5],
  ['some missed: nothing is known', 'stttt---ttt', 0],
])('the days before the set-up that have a colour in the week, %s', (_, line, filled) => {
  const assessment = setUpAfter(line, 'THE_PILL');
  const past = assessment.days.filter(({ day }) => day < MONDAY);
  const markings = past.map(({ day }) => markMethodDay('THE_PILL', assessment, day, MONDAY));
  expect(markings.filter((marking) => marking?.fill)).toHaveLength(filled);
});

const PILL = 'ACTIVITY_LOG_PILL_TAKEN';
const ASKS = "Taken today's pill?";

/** She sets up the app at 9 AM on Monday. Today's pill was due at 8 AM, and she took the others. */
test.each<[string, MethodKey, string, string, string, string, number]>([
  ['on that day', 'THE_PILL', '', 'Mon 12:00', P, ASKS, 0],
  ['the next morning', 'THE_PILL', '', 'Tue 7:00', P, 'Pill due today', 0],
  ['the next pill is taken', 'THE_PILL', 'Tue 8:00', 'Tue 9:00', P, 'Pill taken', 0],
  ['the next pill is late', 'THE_PILL', '', 'Tue 9:00', A, 'Take your pill now', 1],
  ['the next pill is missed', 'THE_PILL', '', 'Wed 9:00', A, 'Take your pill now', 1],
  ['still in time', 'MINI_PILL', '', 'Mon 9:00', P, ASKS, 0],
  ['three hours late', 'MINI_PILL', '', 'Mon 11:00', A, ASKS, 1],
  ['the next morning', 'MINI_PILL', '', 'Tue 7:00', A, 'Pill due today', 1],
  ['taken and logged', 'MINI_PILL', 'Mon 8:00', 'Tue 7:00', P, 'Pill due today', 0],
  ['two days later', 'MINI_PILL', 'Tue 8:00, Wed 8:00, Thu 8:00', 'Thu 9:00', P, 'Pill taken', 0],
])("the set-up day's pill, %s (%s)", (_, method, pills, now, protection, headline, asked) => {
  const start = MONDAY - 14;
  const before = range(start, MONDAY).map((day) => logged(at(day - MONDAY), PILL));
  const logs = [...before, ...loggedAt(pills, PILL)];
  const isAnswered = (day: number) => day < MONDAY;
  const usage = usageOf(method, { at: at(0, 9), start, logs, isAnswered });
  const { verdict, unanswered } = assessProtection(usage, [], timeOf(now));
  expect(verdict).toMatchObject({ protection, headline });
  expect(unanswered).toHaveLength(asked);
});
