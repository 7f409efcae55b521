import { range } from '#/utils/lists';
import { EMERGENCY } from '../tracking/rules/emergency';
import { NOTHING_LOGGED } from '../tracking/rules/pillAdvice';
import { MEDICATION_PLAN, PLANS } from './plans';
import { plansFor } from './plansFor';

const PILL_USER = {
  isPeriodView: false,
  method: 'THE_PILL',
  hasInterferingMedicine: false,
  hasDoctors: true,
  hasProducts: true,
} as const;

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

test('urgent plans come first while the user is not protected', () => {
  const [first, second] = plansFor({
    ...PILL_USER,
    assessment: { days: [], verdict: NOTHING_LOGGED },
  });
  expect([first?.value, second?.value]).toEqual(['MISSED_PILL', 'EMERGENCY_CONTRACEPTION']);
});

test.each([
  ['since the day before', 6, /^By your logs .* You need no emergency contraception/],
  ['perhaps only since that evening', 5, /^When was that/],
])('sex without protection up to 5 days ago, protected %s', (_, daysAgo, text) => {
  const days = range(0, 10).map((day) => ({
    day,
    protection: day < 9 - daysAgo ? ('NOT_PROTECTED' as const) : ('PROTECTED' as const),
  }));
  const plans = plansFor({ ...PILL_USER, assessment: { days, verdict: NOTHING_LOGGED } });
  const plan = plans.find(({ value }) => value === 'EMERGENCY_CONTRACEPTION');
  expect(plan?.questionnaire?.[0]?.question).toMatch(text);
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
