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
      typeof pages === 'function' ? pages({ advice: EMERGENCY, wasProtected: false }) : pages;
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
