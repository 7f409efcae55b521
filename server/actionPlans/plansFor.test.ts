import { range } from '#/utils/lists';
import { EMERGENCY, emergencyPillsOf } from '../tracking/rules/emergency';
import { at, logged, MID_CYCLE, MONDAY, usageOf } from '../tracking/rules/fixtures';
import type { MethodKey } from '../tracking/rules/methods';
import { NOTHING_LOGGED } from '../tracking/rules/pillAdvice';
import { assessProtection } from '../tracking/rules/protection';
import type { MethodLog, Verdict } from '../tracking/rules/usage';
import { EMERGENCY_PILL } from './buttons';
import { MEDICATION_PLAN, PLANS } from './plans';
import { plansFor } from './plansFor';

const PILL_USER: Parameters<typeof plansFor>[0] = {
  isPeriodView: false,
  method: 'THE_PILL',
  days: [],
  today: 9,
  hasInterferingMedicine: false,
  hasDoctors: true,
  hasProducts: true,
};

test.each([MEDICATION_PLAN, ...PLANS])(
  '$value: buttons lead to each later page',
  ({ pages = [] }) => {
    const own =
      typeof pages === 'function'
        ? pages({ advice: ['Take your pill now.', EMERGENCY], wasProtected: false })
        : pages;
    const targets = own
      .flatMap(([, ...buttons]) => buttons)
      .filter(({ value }) => value === 'NEXT')
      .map(({ userAction }) => userAction?.params);
    expect(new Set(targets)).toEqual(new Set([...own.keys()].slice(1)));
  },
);

test.each([
  [
    'with the plan after sex, which she finds nowhere else',
    'PERIOD_TRACKER',
    'EMERGENCY_CONTRACEPTION',
  ],
  ['with the last one about periods', 'THE_PILL', 'BIRTH_CONTROL_AND_PERIOD'],
] as const)('the period view ends %s (%s)', (_, method, last) => {
  expect(plansFor({ ...PILL_USER, isPeriodView: true, method }).at(-1)?.value).toBe(last);
});

test('urgent plans come first while the user is not protected', () => {
  const [first, second] = plansFor({
    ...PILL_USER,
    assessment: { days: [], verdict: NOTHING_LOGGED },
  });
  expect([first?.value, second?.value]).toEqual(['MISSED_PILL', 'EMERGENCY_CONTRACEPTION']);
});

test.each([
  ['since the day before', 6, /^You need no emergency contraception/, 0],
  ['perhaps only since that evening', 5, /^When did you have sex/, undefined],
])('sex without protection up to 5 days ago, protected %s', (_, daysAgo, text, endsAt) => {
  const days = range(0, 10).map((day) => ({
    day,
    protection: day < 9 - daysAgo ? ('NOT_PROTECTED' as const) : ('PROTECTED' as const),
  }));
  const plans = plansFor({ ...PILL_USER, days });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire?.[0]?.question).toMatch(text);
  expect(plan?.endsAt).toBe(endsAt);
});

/** Without a method, she takes it on day 0 at 8 AM. */
test.each([
  ['the day before', 1, [], /^Your emergency pill.* unprotected sex since\?/, 0],
  ['the day before, and vomited it', 1, [at(0, 9)], /^When did you have sex/, undefined],
  ['six days before', 6, [], /^When did you have sex/, undefined],
])('sex without protection, with an emergency pill taken %s', (_, day, sick, text, endsAt) => {
  const emergencyPills = emergencyPillsOf([{ at: at(0) }], sick);
  const plans = plansFor({ ...PILL_USER, method: 'NONE', today: MONDAY + day, emergencyPills });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire[0]?.question).toMatch(text);
  expect(plan?.endsAt).toBe(endsAt);
});

test('days before her first method count as unprotected', () => {
  const days = range(7, 10).map((day) => ({ day, protection: 'PROTECTED' as const }));
  const verdict: Verdict = { ...NOTHING_LOGGED, protection: 'PROTECTED' };
  const plans = plansFor({ ...PILL_USER, days, assessment: { days, verdict } });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire[0]?.question).toMatch(/^When did you have sex/);
});

/** She sets up the app on day 0, with a start four weeks ago. */
test.each<[MethodKey, string, Parameters<typeof usageOf>[1], number]>([
  ['THE_PILL', 'not answered', { at: at(0, 10), isAnswered: () => false }, at(0, 11)],
  ['THE_PILL', 'one missed', { logs: [logged(at(0), 'ACTIVITY_LOG_PILL_TAKEN')] }, at(2, 9)],
  ['THE_PATCH', 'late', { logs: [logged(at(0), 'ACTIVITY_LOG_PATCH_APPLIED')] }, at(10, 12)],
])('%s, %s: no page begins with what needs the page before', (method, _, more, now) => {
  const usage = usageOf(method, { start: MONDAY - 28, ...more });
  const [plan] = plansFor({ ...PILL_USER, method, assessment: assessProtection(usage, [], now) });
  const later = plan?.questionnaire.slice(1).map(({ question }) => question) ?? [];
  expect(later).not.toContainEqual(expect.stringMatching(/^(Already|Use condoms until then)/));
});

/** A mini-pill that she began in mid-cycle, taken at 8 AM except on these days. */
test.each([
  ['unless it is drospirenone, a day after its first week', 8, [], /drospirenone/],
  ['unless it is drospirenone, five days after its first week', 11, [], /drospirenone/],
  ['whichever it is, six days after its first week', 12, [], /for the last 5 days/],
  ['unless it is drospirenone, soon after two missed ones', 30, [20, 21], /drospirenone/],
  ['whichever it is, for months', 90, [], /for the last 5 days/],
])('sex on the mini-pill needs no emergency pill, %s', (_, today, missed: number[], text) => {
  const taken = range(0, today + 1).filter((day) => !missed.includes(day));
  const logs = taken.map((day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'));
  const usage = usageOf('MINI_PILL', { ...MID_CYCLE, start: MONDAY, logs });
  const { days } = assessProtection(usage, [], at(today, 9));
  const plans = plansFor({ ...PILL_USER, method: 'MINI_PILL', today: MONDAY + today, days });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire[0]?.question).toMatch(/^You need no emergency contraception/);
  expect(plan?.questionnaire[0]?.question).toMatch(text);
});

/** She sets up her method on day 0, with a pack that has begun before. */
test.each<[string, MethodKey, number, number, Parameters<typeof usageOf>[1], RegExp]>([
  ['on day 2 of a pack', 'THE_PILL', -1, 0, {}, /^You need .* if you have used your method/],
  ['on day 9', 'THE_PILL', -8, 0, {}, /^You need .* if you have used/],
  ['on day 9, not answered', 'THE_PILL', -8, 0, { isAnswered: () => false }, /^You need .* if you/],
  ['on day 2 of a patch', 'THE_PATCH', -1, 0, {}, /^You need .* if you have used/],
  ['after condoms in mid-cycle', 'THE_PILL', -1, 0, MID_CYCLE, /^When did you have sex/],
  ['and two pills missed since', 'THE_PILL', -1, 3, {}, /^When did you have sex/],
])('sex without protection, set up %s', (_, method, start, day, more, text) => {
  const logs = method === 'THE_PILL' ? [logged(at(0), 'ACTIVITY_LOG_PILL_TAKEN')] : [];
  const usage = usageOf(method, { ...more, at: at(0, 7), start: MONDAY + start, logs });
  const textWith = (...medicines: string[]) => {
    const taken = medicines.map((name) => ({ at: at(-20), name }));
    const assessment = assessProtection(usage, taken, at(day, 9));
    const { days } = assessment;
    const plans = plansFor({ ...PILL_USER, method, today: MONDAY + day, days, assessment });
    return plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION')?.questionnaire[0]
      ?.question;
  };
  expect(textWith()).toMatch(text);
  expect(textWith('Rifampicin')).toMatch(/^When did you have sex/);
});

test.each<[MethodKey, RegExp]>([
  ['IUD', /need no emergency.*think that your IUD has moved\? Then ask a doctor/s],
  ['IMPLANT', /need no emergency((?!moved).)*$/s],
])('sex without a condom with %s', (method, text) => {
  const { days } = assessProtection(usageOf(method, { start: MONDAY - 60 }), [], at(0));
  const plans = plansFor({ ...PILL_USER, method, today: MONDAY, days });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire[0]?.question).toMatch(text);
});

const doses = (value: MethodLog['value'], ...days: number[]) =>
  days.map((day) => logged(at(day), value));
const PATCH = 'ACTIVITY_LOG_PATCH_APPLIED';
const RING = 'ACTIVITY_LOG_RING_INSERTED';
const TAKEN = 'ACTIVITY_LOG_PILL_TAKEN';

/** She opens the plan for a slip with her own method at 9 AM, an hour after the time of her doses. */
test.each<[string, MethodKey, MethodLog[], number, RegExp, string]>([
  [
    'a patch in place',
    'THE_PATCH',
    doses(PATCH, 0),
    2,
    /^Is your patch off\? Put on a/,
    'SHOW_LOG',
  ],
  ['a patch that is overdue', 'THE_PATCH', doses(PATCH, 0), 8, /^Put on a new patch/, 'SHOW_LOG'],
  [
    'no patch in the break',
    'THE_PATCH',
    doses(PATCH, 0, 7, 14),
    24,
    /^Put on.* on Mon 30/,
    'FORM_SUBMIT_AND_EXIT',
  ],
  ['a ring in place', 'THE_RING', doses(RING, 0), 2, /^Is your ring out\? Rinse it/, 'SHOW_LOG'],
  ['every pill', 'THE_PILL', doses(TAKEN, ...range(0, 10)), 9, /^Forgot a pill/, 'SHOW_LOG'],
  [
    "all but today's",
    'THE_PILL',
    doses(TAKEN, ...range(0, 9)),
    9,
    /^Take your pill now/,
    'SHOW_LOG',
  ],
  [
    'one pill missing',
    'THE_PILL',
    doses(TAKEN, ...range(0, 6), 7, 8, 9),
    9,
    /^You are up to date.*\nThe pill that you missed in the last week did no harm/,
    'FORM_SUBMIT_AND_EXIT',
  ],
  ['every mini-pill', 'MINI_PILL', doses(TAKEN, ...range(0, 10)), 9, /^Forgot a pill/, 'SHOW_LOG'],
  [
    'an emergency pill',
    'THE_PILL',
    doses('ACTIVITY_LOG_PLAN_B', 8),
    9,
    /^Take no pill before/,
    'NEXT',
  ],
])('her logs show %s (%s)', (_, method, logs, day, text, button) => {
  const usage = usageOf(method, { start: MONDAY, periodStarts: [MONDAY], logs });
  const assessment = assessProtection(usage, [], at(day, 9));
  const [plan] = plansFor({ ...PILL_USER, method, today: MONDAY + day, assessment });
  const [page] = plan?.questionnaire ?? [];
  expect(page?.question).toMatch(text);
  expect(page?.actions[0]?.value).toBe(button);
});

/** An hour before today's pill is due. */
test.each<[string, MethodKey, number, number, Parameters<typeof usageOf>[1], boolean]>([
  ['in the middle of a pack', 'THE_PILL', 10, 10, {}, true],
  ['in the break', 'THE_PILL', 21, 23, {}, false],
  ['on the first day after the break', 'THE_PILL', 21, 28, {}, false],
  ['on the second day after the break', 'THE_PILL', 29, 29, {}, true],
  ['on the day after a wait', 'THE_PILL', 9, 13, { emergencyPills: [at(8)] }, false],
  [
    'with an open check-in',
    'THE_PILL',
    1,
    1,
    { start: MONDAY - 9, isAnswered: () => false },
    false,
  ],
  [
    'with an open check-in',
    'MINI_PILL',
    1,
    1,
    { start: MONDAY - 9, isAnswered: () => false },
    false,
  ],
])(
  '%s (%s): asks about a forgotten pill only if there may be one',
  (_, method, pills, today, more, isAsked) => {
    const taken = range(0, pills).filter((day) => day < 21 || day > 27);
    const logs = doses(TAKEN, ...taken);
    const usage = usageOf(method, { start: MONDAY, periodStarts: [MONDAY], logs, ...more });
    const assessment = assessProtection(usage, [], at(today, 7));
    const [plan] = plansFor({ ...PILL_USER, method, today: MONDAY + today, assessment });
    expect(plan?.questionnaire[0]?.question.startsWith('Forgot a pill')).toBe(isAsked);
  },
);

const PILL = EMERGENCY_PILL.userAction?.route;
const HELP = ['SHOW_CHAT', 'BOOK_CONSULTATION'];

test.each([
  ['in the last days', 10, [], ['SHOW_LOG', 'NEXT', 'NEXT'], [PILL, ...HELP]],
  ['that she has logged', 10, [at(9)], [PILL, ...HELP, 'NEXT'], ['SHOW_LOG']],
  ['over 3 days ago', 13, [at(9)], [...HELP, 'NEXT'], ['SHOW_LOG']],
])(
  'two missed pills and sex %s: each page has the buttons for its step',
  (_, today, sex, first, second) => {
    const logs = range(0, 8).map((day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'));
    const usage = usageOf('THE_PILL', { start: MONDAY - 28, logs, unprotectedSex: sex });
    const now = at(today, 9);
    const assessment = assessProtection(usage, [], now);
    const hoursSinceSex = now - Math.max(...sex);
    const [plan] = plansFor({ ...PILL_USER, assessment, hoursSinceSex });
    const buttons = plan?.questionnaire?.map(({ actions }) =>
      actions.map(({ value, userAction }) => userAction?.route ?? value),
    );
    expect(buttons?.slice(0, 2)).toEqual([first, second]);
  },
);

test.each([
  ['an injection still works', [], { injection: { from: 0, until: 9, isEntered: true } }],
  ['her last pill still protects', range(0, 9), {}],
])('sex before the first dose of a new method, while %s', (_, protectedDays: number[], more) => {
  const days = protectedDays.map((day) => ({ day, protection: 'PROTECTED' as const }));
  const verdict: Verdict = { ...NOTHING_LOGGED, protection: 'PROTECTED' };
  const plans = plansFor({ ...PILL_USER, days, assessment: { days: [], verdict, ...more } });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire?.[0]?.question).toMatch(/need no emergency contraception/);
});

/** The pill, taken for months, except on these days. On day 10 she looks an hour after it is due. */
test.each([
  ['yesterday', [9, 10], /need no emergency.*before 8:00 AM tomorrow/s, /^.*Take your pill now/s],
  ['three days ago', [7], /need no emergency.*did no harm/s, /in the last week did no harm/],
  ['for two days', [8, 9, 10], /^When did you have sex/, /emergency contraception/],
  ['twice within a week', [5, 8], /^When did you have sex/, /they add up/],
])('missed %s: both plans say the same', (_, missed: number[], afterSex, afterMiss) => {
  const taken = range(0, 11).filter((day) => !missed.includes(day));
  const logs = taken.map((day) => logged(at(day), 'ACTIVITY_LOG_PILL_TAKEN'));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, logs });
  const assessment = assessProtection(usage, [], at(10, 9));
  const today = MONDAY + 10;
  const plans = plansFor({ ...PILL_USER, today, days: assessment.days, assessment });
  const textOf = (code: string) =>
    plans
      .find(({ value }) => value === code)
      ?.questionnaire?.map(({ question }) => question)
      .join('\n');
  expect(textOf('EMERGENCY_CONTRACEPTION')).toMatch(afterSex);
  expect(textOf('MISSED_PILL')).toMatch(afterMiss);
});

/** The pill, taken for months, except on these days. On day 10 she has had sex without a condom. */
test.each([
  ['a harmless medicine', 'Fluimucil', [], /^You need no emergency contraception/, false],
  ['one that the app does not know', 'Xyz', [], /^Ask .* today whether "Xyz" makes/, false],
  ['the same, and two missed pills', 'Xyz', [8, 9], /^When did you have sex/, true],
  ['one that weakens the pill', 'Rifampicin', [], /^When did you have sex/, true],
])('after sex, with %s', (_, name, missed: number[], text, sellsPill) => {
  const taken = range(0, 11).filter((day) => !missed.includes(day));
  const usage = usageOf('THE_PILL', { start: MONDAY - 28, logs: doses(TAKEN, ...taken) });
  const assessment = assessProtection(usage, [{ at: at(7), name }], at(10, 9));
  const { days } = assessment;
  const plans = plansFor({ ...PILL_USER, today: MONDAY + 10, days, assessment });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire[0]?.question).toMatch(text);
  const { endsAt = plan?.questionnaire.length } = plan ?? {};
  const read = JSON.stringify(plan?.questionnaire.slice(0, (endsAt ?? 0) + 1));
  expect(read.includes('Request an emergency pill')).toBe(sellsPill);
});

test.each([
  ['a method that it weakens', true, /^Log your first pill/],
  ['another method', false, /does not affect what you use/],
  ['a method that the app does not know', undefined, /Which method do you use/],
])('a medicine that weakens hormones, with %s', (_, isWeakened, text) => {
  const assessment = { days: [], verdict: NOTHING_LOGGED };
  const [plan] = plansFor({
    ...PILL_USER,
    assessment,
    hasInterferingMedicine: true,
    isWeakened,
  });
  expect(plan?.questionnaire?.[0]?.question).toMatch(text);
});

test('no plan relies on an emergency pill that her medicine weakens', () => {
  const plans = plansFor({ ...PILL_USER, method: 'CONDOMS', hasInterferingMedicine: true });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  const [, ...answers] = plan?.questionnaire.map(({ question }) => question) ?? [];
  const named = expect.stringContaining('It weakens emergency pills');
  expect(answers).toEqual([named, named, expect.stringContaining('More than 5 days ago')]);
});

test('no button leads to a doctor, a product or Get Care where the app has none', () => {
  const plans = plansFor({
    ...PILL_USER,
    hasInterferingMedicine: true,
    hasDoctors: false,
    hasProducts: false,
  });
  expect(JSON.stringify(plans)).not.toMatch(
    /BOOK_CONSULTATION|CHAT_WITH_DOCTOR|productKey|categoryLevel/,
  );
});
